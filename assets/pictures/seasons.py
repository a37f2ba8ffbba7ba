"""The colours of the village in each season, and the folder and ending of its pictures."""

SEASONS = {
    'spring': dict(ending='_spring', grass='#98cb59', grass_light='#a9d468', grass_dark='#8cc152', blade='#72aa3e',
                   sand='#e0bf86', sand_light='#e9cd99', sand_dark='#d2ac6f', rim='#b9b266', pebble='#efd8ab', pebble_dark='#b98f55',
                   flowers=('#fff8ee', '#ffd9e6', '#ffe88a', '#fff8ee', '#d9c6f7'), flower_eye='#f2a93b', flower_count=900,
                   earth=('#b98a55', '#7d5230'), leaves=(('#a6da5e', '#5fae48', '#2f7a43'), ('#8fd07a', '#3f9a5a', '#226a4c')),
                   needles=('#7cc47a', '#2f8a5c', '#1b5a48'), dots='blossom', snow=False),
    'summer': dict(ending='', grass='#8fbf47', grass_light='#a6cb57', grass_dark='#7fb23f', blade='#5f9631',
                   sand='#e6c07c', sand_light='#f0d192', sand_dark='#d5a964', rim='#b3a452', pebble='#f2dcab', pebble_dark='#b98a4b',
                   flowers=('#ff8a6b', '#ffe26b', '#ff8a6b', '#fff8ee', '#7fb6ef'), flower_eye='#7a4a22', flower_count=700,
                   earth=('#b98a55', '#7d5230'), leaves=(('#9ed04a', '#4f9a3a', '#2a6a34'), ('#7fc05e', '#378a48', '#1e5f3c')),
                   needles=('#6db569', '#2a7a4e', '#184f3c'), dots='fruit', snow=False),
    'winter': dict(ending='_winter', grass='#e6f0f6', grass_light='#f7fbfd', grass_dark='#d4e3ed', blade='#a9c1d1',
                   sand='#d3c4b1', sand_light='#e4d9cb', sand_dark='#bda991', rim='#b9c9d4', pebble='#e8dfd3', pebble_dark='#9c8a76',
                   flowers=('#ffffff', '#cfe6f5'), flower_eye='#ffffff', flower_count=260,
                   earth=('#a98f78', '#6f5844'), leaves=(('#b5d3a4', '#7aa886', '#4c7a6c'), ('#93c2ac', '#4d8580', '#35646a')),
                   needles=('#6fae8f', '#2f7566', '#1d4d50'), dots=None, snow=True),
}

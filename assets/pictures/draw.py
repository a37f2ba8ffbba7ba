#!/usr/bin/env python3
"""Draws every picture of the game as SVG: draw.py FOLDER [TOPIC ...]. A topic is a program beside this one that has a
function draw(); without topics, all of them are drawn.

To look at them side by side: build/release/keepvale-assets --sheet GFX/Items items.png [FOLDER]"""
import importlib
import os
import sys

import output

TOOLS = {'draw', 'output', 'kit'}


def main():
    here = os.path.dirname(os.path.abspath(__file__))
    topics = sys.argv[2:] or sorted(name[:-3] for name in os.listdir(here) if name.endswith('.py') and name[:-3] not in TOOLS)
    output.begin(sys.argv[1])
    for topic in topics:
        module = importlib.import_module(topic)
        if hasattr(module, 'draw'):
            module.draw()
    output.finish()


if __name__ == '__main__':
    main()

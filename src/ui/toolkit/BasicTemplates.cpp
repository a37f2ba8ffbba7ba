/*
 * Registers the builder functions behind a set of PrefabFactory names. One MakeText template
 * covers the text variants, chosen by font, outline and line mode, and RegisterTexts applies it to
 * the five names of a language. The registration runs while static objects are initialised, so
 * Templates::Register has to work by then.
 */
#include "engine/Templates.h"
#include "engine/Text.h"
#include "shell/PrefabFactory.h"

// The templates that carry no behaviour of their own: empty holders, plain pictures, and texts in the font of each
// language.

static constexpr Color WHITE{1, 1, 1, 1};
static constexpr Color OUTLINE{0.231f, 0.137f, 0.078f, 1};
static constexpr Color NO_OUTLINE{0, 0, 0, 0};

// A template needs a builder even when the plain object is already all that is wanted.
static void Nothing(SceneObject &) {}

template <TextFont FONT, bool OUTLINED, bool MULTILINE>
static void MakeText(SceneObject &object) {
	Text &text = object.AddText();
	text.SetFont(FONT);
	text.SetColor(WHITE);
	text.SetOutlineColor(OUTLINED ? OUTLINE : NO_OUTLINE);
	text.SetAlignment(MULTILINE ? TextAlignment::LEFT : TextAlignment::CENTER);
	// Multiline text hangs from its upper left corner and so grows right and down; single lines
	// stay centred on their position.
	text.SetPivot(MULTILINE ? 0 : 0.5f, MULTILINE ? 1 : 0.5f);
}

template <TextFont FONT>
static void RegisterTexts(const char *tab, const char *multiline, const char *multilinePlain, const char *text,
		const char *plain) {
	// The tab text is built exactly like the ordinary single-line text; only the name differs.
	Templates::Register(tab, MakeText<FONT, true, false>);
	Templates::Register(multiline, MakeText<FONT, true, true>);
	Templates::Register(multilinePlain, MakeText<FONT, false, true>);
	Templates::Register(text, MakeText<FONT, true, false>);
	Templates::Register(plain, MakeText<FONT, false, false>);
}

// The constant exists only so that its initialiser runs the registrations.
static const bool REGISTERED = [] {
	using P = PrefabFactory;
	Templates::Register(P::EMPTY_PREFAB, Nothing);
	Templates::Register(P::EMPTY_SPRITE_PREFAB, Nothing);
	Templates::Register(P::EMPTY_NUMBER_TEXT_PREFAB, MakeText<TextFont::LATIN, true, false>);
	RegisterTexts<TextFont::LATIN>(P::BOTTOM_BAR_TEXT, P::EMPTY_MULTILINE_TEXT_PREFAB, P::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB,
		P::EMPTY_TEXT_PREFAB, P::EMPTY_PLAIN_TEXT_PREFAB);
	RegisterTexts<TextFont::LATIN>(P::BOTTOM_BAR_TEXT_RU, P::EMPTY_MULTILINE_TEXT_PREFAB_RU,
		P::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB_RU, P::EMPTY_TEXT_PREFAB_RU, P::EMPTY_PLAIN_TEXT_PREFAB_RU);
	RegisterTexts<TextFont::CHINESE_SIMPLIFIED>(P::BOTTOM_BAR_TEXT_CH, P::EMPTY_MULTILINE_TEXT_PREFAB_CH,
		P::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB_CH, P::EMPTY_TEXT_PREFAB_CH, P::EMPTY_PLAIN_TEXT_PREFAB_CH);
	RegisterTexts<TextFont::CHINESE_TRADITIONAL>(P::BOTTOM_BAR_TEXT_CH_TD, P::EMPTY_MULTILINE_TEXT_PREFAB_CH_TD,
		P::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB_CH_TD, P::EMPTY_TEXT_PREFAB_CH_TD, P::EMPTY_PLAIN_TEXT_PREFAB_CH_TD);
	return true;
}();

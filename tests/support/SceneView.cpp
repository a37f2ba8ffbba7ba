#include "support/SceneView.h"

#include "engine/Scene.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Text.h"

#include <cxxabi.h>

#include <algorithm>
#include <limits>
#include <map>
#include <memory>
#include <typeinfo>

static constexpr float FAR = std::numeric_limits<float>::max();

// Takes a place of the object into what is seen of it.
static void Include(SeenObject &seen, Vector2 place) {
	seen.lowerLeft = {std::min(seen.lowerLeft.x, place.x), std::min(seen.lowerLeft.y, place.y)};
	seen.upperRight = {std::max(seen.upperRight.x, place.x), std::max(seen.upperRight.y, place.y)};
}

static void IncludeArea(SeenObject &seen, float left, float bottom, Vector2 size) {
	for(const float x : {left, left + size.x})
		for(const float y : {bottom, bottom + size.y}) {
			const Vector3 place = seen.object->ToWorld({x, y, 0});
			Include(seen, {place.x, place.y});
		}
}

static bool ShowsText(const SceneObject &object) {
	const Text *text = object.GetText();
	return text && text->IsVisible() && text->Width() > 0 && (text->GetColor().a > 0 || text->GetOutlineColor().a > 0);
}

static void Collect(SceneObject *first, const std::string &above, std::vector<SeenObject> &found) {
	std::map<std::string_view, int> names;
	for(SceneObject *object = first; object; object = object->NextSibling()) {
		const int number = ++names[object->Name()];
		if(object->IsDestroyed() || !object->IsActiveSelf() || object->Scale().x == 0 || object->Scale().y == 0)
			continue;
		SeenObject seen{object, above + object->Name() + (number > 1 ? "[" + std::to_string(number) + "]" : ""),
			{FAR, FAR}, {-FAR, -FAR}};
		const Sprite &sprite = object->GetSprite();
		if(const Picture *picture = sprite.GetPicture(); picture && sprite.IsVisible() && sprite.GetColor().a > 0)
			IncludeArea(seen, -picture->pivot.x * picture->size.x, -picture->pivot.y * picture->size.y, picture->size);
		if(ShowsText(*object)) {
			const Text &text = *object->GetText();
			const Vector2 start = text.TopLeft();
			IncludeArea(seen, start.x, start.y - text.Height(), {text.Width(), text.Height()});
		}
		const size_t index = found.size();
		found.push_back(seen);
		Collect(object->FirstChild(), seen.path + "/", found);
		for(size_t i = index + 1; i < found.size(); ++i) {
			Include(found[index], found[i].lowerLeft);
			Include(found[index], found[i].upperRight);
		}
		const SeenObject &whole = found[index];
		if(whole.upperRight.x < 0 || whole.lowerLeft.x > Screen::Width() || whole.upperRight.y < 0
				|| whole.lowerLeft.y > Screen::Height())
			found.resize(index);
	}
}

std::vector<SeenObject> SeenObjects() {
	std::vector<SeenObject> found;
	Collect(Scene::Get().FirstObject(), "", found);
	return found;
}

std::string ClassOf(const SceneObject &object) {
	if(object.Behaviours().empty())
		return "";
	const Behaviour &behaviour = *object.Behaviours().front();
	const std::unique_ptr<char, decltype(&std::free)> name(
		abi::__cxa_demangle(typeid(behaviour).name(), nullptr, nullptr, nullptr), std::free);
	return name ? name.get() : "";
}

// Among equals the later one: it is drawn over the others.
template <class Test>
static std::optional<SeenObject> FrontMost(const std::vector<SeenObject> &objects, Test test) {
	const SeenObject *front = nullptr;
	for(const SeenObject &seen : objects)
		if(test(seen) && (!front || seen.object->WorldPosition().z <= front->object->WorldPosition().z))
			front = &seen;
	return front ? std::optional(*front) : std::nullopt;
}

std::optional<SeenObject> FindText(std::string_view text) {
	const std::vector<SeenObject> objects = SeenObjects();
	if(const auto whole = FrontMost(objects, [&](const SeenObject &seen) {
			return ShowsText(*seen.object) && seen.object->GetText()->GetText() == text;
		}))
		return whole;
	return FrontMost(objects, [&](const SeenObject &seen) {
		return ShowsText(*seen.object) && seen.object->GetText()->GetText().find(text) != std::string::npos;
	});
}

std::optional<SeenObject> FindObject(std::string_view name) {
	const std::string ending = "/" + std::string(name);
	return FrontMost(SeenObjects(), [&](const SeenObject &seen) {
		return seen.object->Name() == name || seen.path == name || seen.path.ends_with(ending)
			|| ClassOf(*seen.object) == name;
	});
}

/*
 * Turns the paths in a script into objects, and objects into paths, pixels and text. Lookups go
 * through AutoPlay::Sight first; only when that finds nothing is the whole scene walked, to accept
 * an inactive object or to explain the failure. Touches are checked against what really lies on
 * top at a pixel.
 */
#include "tools/source/director/Places.h"

#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/text/TextRenderer.h"
#include "tools/source/director/Readings.h"
#include "tools/source/director/Script.h"
#include "tools/source/player/Sight.h"

namespace {
using AutoPlay::Sight::StandsAt;

// Starts at the active roots but takes in the inactive objects below them, so that Get can tell
// "not active" from "not there".
std::vector<Ref<Transform>> All() {
  std::vector<Ref<Transform>> all;
  detail::VisitActiveRoots([&](SceneObject& root) {
    for (const Ref<Transform>& below : root.GetAllBelow<Transform>(Inactive::Include)) all.push_back(below);
    return true;
  });
  return all;
}

// Goes depth first, two spaces deeper for each level. An inactive object is left out with all that
// is below it.
void DescribeBelow(const SceneObject& object, const std::string& indent, std::string& text) {
  if (!object.IsActive()) return;
  text += indent + object.Name() + " " + Readings::Pose(object) + ":";
  // The transform is skipped: every object has one, and the pose has shown it already.
  for (Component* component : object.Components())
    if (component != &object.transform) text += " " + component->GetType().name;
  Ref<Text> lettering = object.Get<Text>();
  if (lettering) text += " \"" + lettering->text + "\"";
  text += "\n";
  for (const Ref<Transform>& child : object.transform.Children()) DescribeBelow(child->object, indent + "  ", text);
}
}  // namespace

Ref<SceneObject> Places::Find(const std::string& path) { return AutoPlay::Sight::Find(path); }

// An inactive match is reported at once, with its full path. Otherwise only active names are
// offered as the nearest, since others would fail as well.
SceneObject& Places::Get(const std::string& path) {
  if (Ref<SceneObject> found = Find(path)) return *found;
  std::vector<std::string> names;
  for (const Ref<Transform>& each : All()) {
    if (StandsAt(each->object, path)) throw Failure("'" + PathOf(each->object) + "' is not active");
    if (each->object.IsActive()) names.push_back(each->Name());
  }
  // Compares the last part only: "Menu/Play" gives "Play". Without a slash, rfind gives npos,
  // which wraps to 0 when 1 is added, so the whole name is used.
  throw Failure("there is no object '" + path + "'; the nearest name is '" +
                Nearest(path.substr(path.rfind('/') + 1), names) + "'");
}

// Takes the first inactive match only after the search for an active one has failed. With neither,
// Get throws the failure.
SceneObject& Places::GetEvenInactive(const std::string& path) {
  if (!Find(path))
    for (const Ref<Transform>& each : All())
      if (StandsAt(each->object, path)) return each->object;
  return Get(path);
}

SceneObject& Places::Template(const std::string& path) {
  const Type& type = SceneObject::StaticType();
  if (Object* found = Content::Find(type, path)) return static_cast<SceneObject&>(*found);
  throw Failure("there is no template '" + path + "'; did you mean '" + Content::NearestPath(type, path) + "'?");
}

std::string Places::PathOf(const SceneObject& object) {
  Ref<Transform> parent = object.transform.Parent();
  return (parent ? PathOf(parent->object) + "/" : "") + object.Name();
}

// On a canvas this is the middle between two opposite corners: (0, 0) and (100, 40) give (50, 20).
// Anything else is projected from its position by the main camera.
Vector2 Places::PixelOf(SceneObject& object) {
  Ref<Canvas> canvas = Canvas::Of(object.transform);
  auto* rect = dynamic_cast<RectTransform*>(&object.transform);
  if (canvas && rect) {
    // Brings the canvases up to date first, or the corners could be those from before the latest
    // change.
    Canvas::UpdateAll();
    std::array<Vector3, 4> corners = rect->Corners();
    return canvas->WorldToPixel((corners[0] + corners[2]) * 0.5f);
  }
  Ref<Camera> camera = Camera::Main();
  if (!camera) throw Failure("no camera shows '" + PathOf(object) + "'");
  return camera->WorldToScreen(object.transform.Position());
}

// Objects outside a canvas pass unchecked.
void Places::CheckTouchable(SceneObject& object, Vector2 pixel) {
  if (!Canvas::Of(object.transform)) return;
  std::vector<Ref<Graphic>> hits = Touchables::At(pixel);
  if (hits.empty()) throw Failure("no touch reaches '" + PathOf(object) + "'");
  Transform& top = hits.front()->transform;
  // The topmost hit may be a part of the object, such as the label of a button, or something that
  // holds it. Only a hit from another branch covers it.
  if (!top.IsBelow(object.transform) && !object.transform.IsBelow(top))
    throw Failure("'" + PathOf(object) + "' is covered by '" + PathOf(top.object) + "'");
}

std::string Places::TextOn(const SceneObject& object) {
  if (Ref<Text> text = object.GetBelow<Text>()) return text->text;
  if (Ref<TextRenderer> text = object.GetBelow<TextRenderer>()) return text->text;
  throw Failure("'" + PathOf(object) + "' has no text");
}

std::string Places::Describe(const SceneObject& top) {
  std::string text;
  DescribeBelow(top, "", text);
  return text;
}

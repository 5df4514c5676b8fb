/*
 * Saves pictures of the screen, an interface element or a part of the world, singly, as a timed
 * strip, or as a sheet of templates or drawings. Subject reads from the line what to show and
 * gives one still for each Take. For a sheet, a collector turns each path into exhibits, which
 * hold a name, bounds and a way to draw, and SaveSheet draws them in the studio. Strips and sheets
 * both end as one grid, with its columns worked out from the count.
 */
#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/Window.h"
#include "runtime/input/Screen.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Launches.h"
#include "tools/source/director/Places.h"
#include "tools/source/director/eyes/Lens.h"
#include "tools/source/director/eyes/RigOverlay.h"

namespace PictureCommands {

constexpr int gridWidth = 1800;

Rect Around(Vector2 center, Vector2 size) { return Rect::Between(center - size / 2, center + size / 2); }

// Rounds to hundredths, then keeps four significant digits without trailing zeros: 123.456 becomes
// "123.5", and 2.50 becomes "2.5".
std::string Decimal(float number) {
  char text[32];
  std::snprintf(text, sizeof text, "%.4g", std::round(number * 100) / 100);
  return text;
}

// Keeps the grid nearly square: 5 pictures have a root of 2.24, so they get 3 columns and two
// rows.
int ColumnsFor(size_t count) { return static_cast<int>(std::ceil(std::sqrt(static_cast<double>(count)))); }

// What a picture is of: the screen, an element of the interface, or a part of the world. That goes with its object,
// and stays where the object was last seen.
class Subject {
 public:
  // Leaves one of three states for Take: neither object nor view means the screen, an object
  // without a view means an interface element, and a view means the world.
  explicit Subject(Line& line) {
    Director::Start();
    if (!line.HasMore()) return;
    if (line.NextIsNumber() || line.NextIsShare()) {
      view = Around(Director::TakeSpot(line), {15, 15});
    } else {
      object = Director::TakeObject(line);
      // Returns with the view still empty, which is how Take knows that it must cut the element
      // out of the screen.
      if (dynamic_cast<RectTransform*>(&object->transform) && Canvas::Of(object->transform)) return;
      Rect bounds = Lens::BoundsOf(*object);
      view = Around(bounds.Center(), bounds.Size() * 1.25f);
      anchor = AnchorOf(*object);
      // Kept so that the view can follow the anchor and still be centred on the bounds, which need
      // not lie around the anchor.
      offset = bounds.Center() - Vector2(anchor->Position());
    }
    if (line.HasMore()) view = Around(view->Center(), {0, line.TakeNumber("the height")});
  }

  // Takes a frame.
  Still Take(int width, const std::string& caption = "") {
    if (!view) return object ? Lens::OfScreen("").Cut(PixelsOfElement()) : Lens::OfScreen(caption);
    // The frame passes first, so the position below is where the object stands now. Once it is
    // gone or inactive, the last view stays.
    Director::Frame();
    if (object && object->IsActive() && anchor) view = Around(Vector2(anchor->Position()) + offset, view->Size());
    return Lens::OfWorld(*view, width, width * 3 / 4, caption);
  }

 private:
  // The root of a unit stays where it appeared, while its parts move.
  static Ref<Transform> AnchorOf(const SceneObject& object) {
    auto unit = object.GetBelow<Logic::Weapon::WeaponGeneric>();
    return unit && !unit->weaponParts.empty() ? unit->weaponParts.front()->transform : object.transform;
  }

  Rect PixelsOfElement() {
    // Worked out at the first picture only, so the cells of a strip have the same place and size
    // even if the element moves.
    if (cut) return *cut;
    std::vector<Vector3> pixels;
    for (Vector3 corner : static_cast<RectTransform&>(object->transform).Corners())
      pixels.push_back(Canvas::Of(object->transform)->WorldToPixel(corner));
    Rect bounds = Rect::Around(pixels);
    // Leaves 40 pixels of surroundings on each side.
    return *(cut = Around(bounds.Center(), bounds.Size() + Vector2{80, 80}));
  }

  Ref<SceneObject> object;
  Ref<Transform> anchor;
  std::optional<Rect> view, cut;
  Vector2 offset;
};

void Picture(Line& line) {
  Director::Start();
  std::string file = line.Take("the file").text;
  if (line.HasMore()) return Subject(line).Take(1200).Save(file);
  // Asked for before the frame, which then draws and saves it.
  Window::Picture(file);
  Director::Frame();
}

void Strip(Line& line) {
  std::string file = line.Take("the file").text;
  int count = line.TakeWhole("the number of pictures");
  float seconds = line.TakeNumber("the time between two");
  if (count < 1 || count > 64) throw Failure("a strip has 1 to 64 pictures");
  Subject subject(line);
  int columns = ColumnsFor(static_cast<size_t>(count));
  std::vector<Still> cells;
  for (int i = 0; i < count; i++) {
    // Take lets a frame pass itself, so one is taken off the wait. Were a frame 0.02 s, pictures
    // 0.5 s apart would wait 0.48 s.
    if (i > 0) Director::Wait(seconds - Director::frame);
    cells.push_back(subject.Take(gridWidth / columns, Decimal(static_cast<float>(i) * seconds) + " s"));
  }
  Still::Grid(cells, columns, gridWidth / columns).Save(file);
}

struct Exhibit {
  std::string name;
  Rect bounds;
  std::function<void(DrawList&)> draw;
};

void SaveSheet(Line& line, void (*collect)(const std::string& path, std::vector<Exhibit>& exhibits)) {
  Director::Start();
  std::string file = line.Take("the file").text;
  std::vector<Exhibit> exhibits;
  do {
    std::string path = line.Take("the path").text;
    size_t before = exhibits.size();
    collect(path, exhibits);
    // Compared for each path, so a wrong one fails even when others have found something.
    if (exhibits.size() == before) throw Failure("there is nothing at '" + path + "'");
  } while (line.HasMore());

  // One exhibit would be 1800 wide and is held to 900; five get 3 columns of 600.
  int columns = ColumnsFor(exhibits.size()), width = std::min(gridWidth / columns, 900);
  std::vector<Still> cells;
  for (const auto& [name, bounds, draw] : exhibits) {
    std::string caption = name + "  " + Decimal(bounds.width) + " x " + Decimal(bounds.height);
    cells.push_back(Lens::InStudio(Around(bounds.Center(), bounds.Size() * 1.3f), width, width * 3 / 4, caption, draw));
  }
  Still::Grid(cells, columns, width).Save(file);
}

void CollectTemplates(const std::string& path, std::vector<Exhibit>& exhibits) {
  // The lambda holds its own Ref, because it draws only after this loop has ended.
  for (Ref<SceneObject> each : Content::LoadAll<SceneObject>(path))
    exhibits.push_back(
        {each->Name(), Lens::BoundsOf(*each), [each](DrawList& list) { Lens::DrawTemplate(list, *each); }});
}

void CollectDrawings(const std::string& path, std::vector<Exhibit>& exhibits) {
  for (Ref<Sprite> each : Content::LoadAll<Sprite>(path))
    exhibits.push_back({each->Path().substr(path.rfind('/') + 1), each->Bounds(),
                        [each](DrawList& list) { each->Draw(list, {}, {}, each->Bounds(), Color::White); }});
}

void Rig(Line& line) {
  RigOverlay::shown = line.TakeSwitch();
  Launches::Carry("rig", line);
}

const bool known = Commands::Add(
    "Pictures",
    {{"picture", "FILE", "saves what the next frame shows as PNG; only these frames are drawn", &Picture},
     {"picture", "FILE SPOT [HEIGHT]", "zoomed on an object or a point, so many units high; of the interface, cut out",
      &Picture},
     {"strip", "FILE COUNT SECONDS [SPOT [HEIGHT]]", "so many pictures in one, so far apart; it follows an object",
      &Strip},
     {"sheet", "FILE PATH ...",
      "templates, or folders of them, side by side as written (no code runs), with their sizes",
      [](Line& line) { SaveSheet(line, &CollectTemplates); }},
     {"sheet drawings", "FILE PATH ...", "the same of drawings and their parts",
      [](Line& line) { SaveSheet(line, &CollectDrawings); }},
     {"rig", "on|off",
      "pictures show colliders (green dynamic, blue not, yellow trigger), joints (magenta), pivots (red)", &Rig}});

}  // namespace PictureCommands

/*
 * Turns images and parts of SVG drawings into pixels, and measures what shows in them. For an SVG,
 * the constructor cuts the document down to what the asked part and look show, keeps that as text
 * and takes a digest of it; Draw wraps the text in a new root for each region. A part whose frame
 * is not given has its edges sought by a task, and Frame waits for that when first asked. Edges,
 * outlines and shards come from scanning drawn pixels, and Known keeps those figures under the
 * digest.
 */
#include "runtime/graphics/SpriteSource.h"

#include <SDL_image.h>

#include <cstring>
#include <pugixml.hpp>
#include <sstream>

#include "runtime/content/Content.h"
#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/Outline.h"
#include "runtime/graphics/Workshop.h"
#include "runtime/storage/DiskCache.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/text/Format.h"

namespace {
// Takes spaces or commas between numbers, so "0,0 64 32" gives four. It stops at the first thing
// that is no number, and callers check the count before they use any.
std::vector<float> Numbers(const char* text) {
  std::istringstream stream(text);
  std::vector<float> numbers;
  for (float number; stream >> number;) {
    numbers.push_back(number);
    if (stream.peek() == ',') stream.get();
  }
  return numbers;
}

pugi::xml_document Parse(const std::filesystem::path& file) {
  pugi::xml_document document;
  pugi::xml_parse_result result = document.load_file(file.c_str());
  if (!result || !document.child("svg"))
    throw ContentError(file.string() + ": no SVG drawing: " + result.description());
  return document;
}

// An attribute counts when it is there, even with an empty value.
bool IsPart(const pugi::xml_node& node) {
  return node.attribute("data-pivot") && node.attribute("id") && std::string_view(node.name()) == "g";
}

// Leaves only the definitions and the part itself, below the groups that place it. A part inside another one is not
// drawn with it.
void Cut(pugi::xml_node node, const pugi::xml_node& part) {
  // The next sibling is fetched first, since removing a child ends its links.
  for (pugi::xml_node child = node.first_child(); child;) {
    pugi::xml_node next = child.next_sibling();
    bool above = false;
    // Walks from the part up through its parents, so the part itself counts as above too. With B
    // and C inside A, cutting to B goes down into A, keeps B whole and removes C.
    for (pugi::xml_node each = part; each && !above; each = each.parent()) above = each == child;
    if (above && child != part)
      Cut(child, part);
    else if (!above && std::string_view(child.name()) != "defs")
      node.remove_child(child);
    child = next;
  }
}
// The node it is called with is not tested itself, so a part can be passed and loses only the
// parts within it.
void RemoveInnerParts(pugi::xml_node node) {
  for (pugi::xml_node child = node.first_child(); child;) {
    pugi::xml_node next = child.next_sibling();
    if (IsPart(child))
      node.remove_child(child);
    else
      RemoveInnerParts(child);
    child = next;
  }
}

// Missing limits set no bounds: from 2 to 3 shows at 2 and 3, from 2 alone at 2 and above. A state
// other than "destroyed" shows while the thing is whole, and no state shows in both.
bool ShowsIn(const pugi::xml_node& node, SpriteLook look) {
  std::string_view state = node.attribute("data-state").value();
  return look.upgrade >= node.attribute("data-from").as_int(0) &&
         look.upgrade <= node.attribute("data-to").as_int(look.upgrade) &&
         (state.empty() || (state == "destroyed") == look.destroyed);
}

// Tests what is below the node and not the node, so a part stays even when its own range leaves
// the look out.
void RemoveOtherLooks(pugi::xml_node node, SpriteLook look) {
  for (pugi::xml_node child = node.first_child(); child;) {
    pugi::xml_node next = child.next_sibling();
    if (ShowsIn(child, look))
      RemoveOtherLooks(child, look);
    else
      node.remove_child(child);
    child = next;
  }
}

bool BelongsToSomeLooks(const pugi::xml_node& node) {
  return node.attribute("data-from") || node.attribute("data-to") || node.attribute("data-state");
}

// Changes the document, so everything needed from the root has to be read before. The size,
// viewBox and namespace go because Draw writes its own on the root it puts around this.
std::string Inside(pugi::xml_node root) {
  // What the root says about lines and colours holds for all below it.
  for (const char* name : {"width", "height", "viewBox", "xmlns", "preserveAspectRatio"}) root.remove_attribute(name);
  // As a group it can stand inside another root and still hand its remaining attributes down.
  root.set_name("g");
  std::ostringstream text;
  root.print(text, "", pugi::format_raw);
  return text.str();
}

// Takes over the surface: it is either returned as it is or freed after the conversion. A failed
// load may be passed in as null and ends in the exception, with SDL's own message.
SDL_Surface* AsBytes(SDL_Surface* loaded, const std::filesystem::path& file) {
  if (loaded && loaded->format->format == SDL_PIXELFORMAT_RGBA32 && !SDL_HasColorKey(loaded)) return loaded;
  SDL_Surface* surface = loaded ? SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGBA32, 0) : nullptr;
  SDL_FreeSurface(loaded);
  if (!surface) throw ContentError(file.string() + ": " + SDL_GetError());
  return surface;
}

// A region with a margin, on the pixels of a larger one, and no farther than that goes.
Rect Around(const Rect& region, float margin, const Rect& whole) {
  // Keeps float noise from adding a pixel: with a margin of 5, an edge at 10.005 gives 14.995 and
  // rounds up to 15, not 16.
  constexpr float rounding = 0.01f;
  Vector2 low = region.Min() - whole.Min(), high = region.Max() - whole.Min();
  auto down = [&](float place) { return std::max(0.0f, std::floor(place - margin + rounding)); };
  auto up = [&](float place, float most) { return std::min(most, std::ceil(place + margin - rounding)); };
  return Rect::Between(whole.Min() + Vector2{down(low.x), down(low.y)},
                       whole.Min() + Vector2{up(high.x, whole.width), up(high.y, whole.height)});
}

// Of all that shows in the picture of a region.
std::optional<Rect> EdgesIn(const SpriteSource::Pixels& pixels, const Rect& region) {
  // The bounds start crossed over, so a picture with nothing in it leaves left at or beyond right.
  int left = pixels.width, right = 0, bottom = pixels.height, top = 0;
  for (int y = 0; y < pixels.height; y++)
    for (int x = 0; x < pixels.width; x++) {
      if (!pixels.Alpha(x, y)) continue;
      left = std::min(left, x);
      // Right and top are one past the last pixel, so the differences below are sizes.
      right = std::max(right, x + 1);
      bottom = std::min(bottom, y);
      top = std::max(top, y + 1);
    }
  if (left >= right) return std::nullopt;
  // One length serves both directions, so the region must have been drawn with square pixels.
  auto length = [pixel = region.width / static_cast<float>(pixels.width)](int count) {
    return static_cast<float>(count) * pixel;
  };
  // Rows go up but y goes down, so the upper edge is counted from the top. If rows 2 to 4 of 10
  // show, top is 5, y lies 5 pixels below the region's start and the height is 3.
  return Rect{region.x + length(left), region.y + length(pixels.height - top), length(right - left),
              length(top - bottom)};
}

// Whether this small piece is next to nothing but outline, which would lie about as a black scrap.
bool IsSplinter(const SpriteSource::Pixels& pixels) {
  // Counted in pixels of a picture at the drawing's own size. 200 drawn pixels with 5 coloured
  // ones make a splinter; 400 drawn ones do not, whatever their colour.
  constexpr int most = 350, leastColored = 12;
  constexpr uint8_t lighterThanInk = 70;
  int drawn = 0, colored = 0;
  for (size_t i = 0; i < pixels.colors.size(); i += 4) {
    const uint8_t* color = &pixels.colors[i];
    drawn += color[3] > 127;
    // Alpha is multiplied in, so a bright but faint pixel does not count as coloured either. The
    // ink of BreakOff has 42 as its highest value and stays below the limit.
    colored += std::max({color[0], color[1], color[2]}) > lighterThanInk;
  }
  return drawn < most && colored < leastColored;
}

// Whether next to nothing fills the sides of this large piece, as of a frame's corner. It would come to rest on them, and
// so hang in the air.
bool IsHollow(const SpriteSource::Pixels& pixels, Vector2 sides) {
  // Both sides must reach 55. A piece of 60 by 100 is hollow with fewer than 1620 pixels drawn;
  // one of 50 by 200 is not tested for it.
  constexpr float large = 55, leastFilled = 0.27f;
  float drawn = 0;
  for (size_t i = 3; i < pixels.colors.size(); i += 4) drawn += pixels.colors[i] > 127;
  return std::min(sides.x, sides.y) >= large && drawn < sides.x * sides.y * leastFilled;
}

// From a picture that has the pixels of its drawing.
SpriteSource::Pixels Cropped(const SpriteSource::Pixels& all, const Rect& shown, const Rect& wanted) {
  // Expects one pixel for each length of the drawing, and a wanted region that lies within the
  // shown one.
  SpriteSource::Pixels part{RoundToInt(wanted.width), RoundToInt(wanted.height), {}};
  // The first row is the lowest, so it is measured from the lower edges: with y from 0 to 100
  // shown and 20 to 60 wanted, the copy starts at row 40.
  int left = RoundToInt(wanted.x - shown.x), bottom = RoundToInt(shown.Max().y - wanted.Max().y);
  for (int y = bottom; y < bottom + part.height; y++) {
    auto row = all.colors.begin() + (y * all.width + left) * 4;
    part.colors.insert(part.colors.end(), row, row + part.width * 4);
  }
  return part;
}

// Takes one thing out of a picture, with all that touches it.
SpriteSource::Pixels TakeThing(SpriteSource::Pixels& all) {
  // An empty picture of the same size, so that the thing keeps its place and EdgesIn can be used
  // with the same region.
  SpriteSource::Pixels thing{all.width, all.height, std::vector<uint8_t>(all.colors.size())};
  std::vector<std::pair<int, int>> taken;
  auto take = [&](int x, int y) {
    if (x < 0 || y < 0 || x >= all.width || y >= all.height || !all.Alpha(x, y)) return;
    uint8_t* color = &all.colors[static_cast<size_t>((y * all.width + x) * 4)];
    // The swap leaves an empty pixel behind, which is also the mark that it was visited: take
    // refuses it from then on.
    std::swap_ranges(color, color + 4, &thing.colors[static_cast<size_t>((y * all.width + x) * 4)]);
    taken.push_back({x, y});
  };
  // Looks for the first pixel that shows. If there is none, the thing returned is empty, which
  // ends the loops of the callers.
  for (int i = 0; i < all.width * all.height && taken.empty(); i++) take(i % all.width, i / all.width);
  // The list grows while it is gone through, until no neighbour is left. The nine sides are the
  // square around a pixel, so things that meet at a corner are one; side 5 is the right neighbour.
  for (size_t i = 0; i < taken.size(); i++)
    for (int side = 0; side < 9; side++) take(taken[i].first + side % 3 - 1, taken[i].second + side / 3 - 1);
  return thing;
}

// Expects four bytes a pixel in the order red, green, blue, alpha, as AsBytes gives them.
SpriteSource::Pixels TakePixels(const SDL_Surface& surface) {
  SpriteSource::Pixels pixels{surface.w, surface.h,
                              std::vector<uint8_t>(static_cast<size_t>(surface.w * surface.h * 4))};
  for (int y = 0; y < surface.h; y++) {
    // SDL's rows begin at the top and may be padded, so they are read from the last one up and by
    // the pitch, not by the width.
    const uint8_t* from = static_cast<uint8_t*>(surface.pixels) + (surface.h - 1 - y) * surface.pitch;
    uint8_t* to = &pixels.colors[static_cast<size_t>(y * surface.w * 4)];
    for (int x = 0; x < surface.w; x++, from += 4, to += 4) {
      if (from[3] == 0) continue;  // most of a page that shows one part
      // Adding 127 rounds to the nearest: 201 at alpha 128 becomes 101 instead of 100.
      for (int i = 0; i < 3; i++) to[i] = static_cast<uint8_t>((from[i] * from[3] + 127) / 255);
      to[3] = from[3];
    }
  }
  return pixels;
}
}  // namespace

// "wheel@2x" leaves "wheel" and gives upgrade 2, destroyed; the number ends at the x. The first
// '@' counts, and without digits behind it the upgrade is 0.
SpriteLook SpriteLook::CutFrom(std::string& name) {
  size_t mark = name.find('@');
  if (mark == std::string::npos) return {};
  SpriteLook look{std::atoi(name.c_str() + mark + 1), name.back() == 'x'};
  name.erase(mark);
  return look;
}

// The query asks the same as IsPart, so the two must be changed together. Files other than SVG
// have no parts.
std::vector<std::string> SpriteSource::Parts(const std::filesystem::path& file) {
  std::vector<std::string> parts;
  if (file.extension() != ".svg") return parts;
  pugi::xml_document document = Parse(file);
  for (const pugi::xpath_node& found : document.select_nodes("//g[@id and @data-pivot]"))
    parts.push_back(found.node().attribute("id").value());
  return parts;
}

// The library that draws says nothing about where a group lies, so a part is drawn once to find its edges. Another
// thread does that while the rest is loaded.
struct SpriteSource::Edges : Workshop::Task {
  explicit Edges(const SpriteSource& source) : source(source) {}
  void Work() override {
    // Runs on the task's own copy of the source, so the one that waits in Frame is not touched
    // from here.
    Figures sides = source.Known("edges", [this] {
      std::optional<Rect> edges = source.FindEdges();
      return edges ? Figures{edges->x, edges->y, edges->width, edges->height} : Figures();
    });
    // When nothing shows there are no figures, and found keeps its default; Frame throws unless
    // its width is above zero.
    if (sides.size() == 4) found = {sides[0], sides[1], sides[2], sides[3]};
  }
  SpriteSource source;
  Rect found;
};

SpriteSource::SpriteSource(const std::filesystem::path& file, const std::string& part) : file(file.string()) {
  if (file.extension() == ".svg") {
    ReadSvg(part);
    return;
  }
  if (!part.empty()) throw ContentError(file.string() + ": has no part '" + part + "'");
  SDL_Surface* surface = AsBytes(IMG_Load(file.c_str()), file);
  // Loaded only to learn its size; Draw loads the file again. As the frame is known at once, no
  // task is started, and the digest stays empty.
  frame = page = {0, 0, static_cast<float>(surface->w), static_cast<float>(surface->h)};
  SDL_FreeSurface(surface);
}

void SpriteSource::ReadSvg(std::string part) {
  // Comes first, as the ids in the file carry no look. A name of just "@2" leaves an empty part:
  // the whole drawing at upgrade 2.
  SpriteLook look = SpriteLook::CutFrom(part);
  pugi::xml_document document = Parse(file);
  pugi::xml_node root = document.child("svg"), described = root;
  std::vector<float> box = Numbers(root.attribute("viewBox").value());
  page = box.size() == 4 ? Rect{box[0], box[1], box[2], box[3]}
                         : Rect{0, 0, root.attribute("width").as_float(), root.attribute("height").as_float()};
  if (page.width <= 0 || page.height <= 0)
    throw ContentError(file + ": a drawing needs a width and a height, or a viewBox");

  // With data-pixels at 512, a page of 256 by 128 gets 2 pixels for each of its own.
  if (float pixels = root.attribute("data-pixels").as_float(); pixels > 0)
    sharpest = pixels / std::max(page.width, page.height);

  if (part.empty()) {
    frame = page;
  } else {
    described = root.find_node(
        [&](const pugi::xml_node& node) { return IsPart(node) && part == node.attribute("id").value(); });
    if (!described)
      throw ContentError(file + ": no group '" + part + "' with a data-pivot; did you mean '" +
                         Nearest(part, Parts(file)) + "'?");
    if (std::vector<float> sides = Numbers(described.attribute("data-window").value()); sides.size() == 4) {
      // The window says which region of the drawing is seen, so the edges need not be sought.
      frame = {sides[0], sides[1], sides[2], sides[3]};
      RemoveInnerParts(root);
      // The group was a part itself and has just been removed with the others, so its node must
      // not be used any more. Range, pivot and border are read from the root from here on.
      described = root;
    } else {
      // The groups around the part stay because their transforms place it; the parts within it are
      // removed afterwards.
      Cut(root, described);
      RemoveInnerParts(described);
    }
  }
  firstUpgrade = described.attribute("data-from").as_int(firstUpgrade);
  lastUpgrade = described.attribute("data-to").as_int(lastUpgrade);
  // Has to be asked before the other looks are removed, or marks on what this look hides would be
  // missed. It searches below the node, so the part's own range does not count.
  hasLooks = described.find_node(BelongsToSomeLooks);
  // A look outside the part's range shows the nearest one within: with a range of 2 to 3, "@5"
  // draws upgrade 3. The inner max keeps the bounds in the order that clamp needs.
  RemoveOtherLooks(described,
                   {std::clamp(look.upgrade, firstUpgrade, std::max(firstUpgrade, lastUpgrade)), look.destroyed});
  if (std::vector<float> place = Numbers(described.attribute("data-pivot").value()); place.size() == 2)
    pivot = Vector2{place[0], place[1]};
  if (std::vector<float> place = Numbers(root.attribute("data-origin").value()); place.size() == 2)
    origin = {place[0], place[1]};
  if (std::vector<float> sides = Numbers(described.attribute("data-border").value()); sides.size() == 4)
    border = {sides[0], sides[1], sides[2], sides[3]};
  svg = std::make_shared<const std::string>(Inside(root));
  // Another version of the library may draw differently, so its number goes into the digest and
  // figures found with one are not taken for another.
  const SDL_version& library = *IMG_Linked_Version();
  std::string drawn = *svg + FormatFixed(" {0}.{1}.{2}", library.major, library.minor, library.patch);
  for (const Rect& each : {page, frame})  // pieces of one picture differ only in their frames
    drawn += FormatFixed(" {0} {1} {2} {3}", each.x, each.y, each.width, each.height);
  digest = Md5(drawn);
  // A whole drawing or a window has its frame already; only the others need the task.
  if (frame.width > 0) return;
  // The task copies this source while edges is still null, so it does not hold itself alive. Text,
  // page and digest must be set by now, because the copy works with them.
  edges = std::make_shared<Edges>(*this);
  Workshop::Threads().Add(edges, Workshop::Urgency::Soon);
}

// What it takes a drawing to find out is kept on the disk.
SpriteSource::Figures SpriteSource::Known(const std::string& what, const std::function<Figures()>& find) const {
  std::shared_ptr<DiskCache> kept = digest.empty() ? nullptr : DiskCache::Shared();
  // The name of the question goes into the key, so edges, outline and each grid of shards are kept
  // apart for one drawing.
  std::string key = Md5(digest + what);
  Figures numbers;
  if (std::optional<DiskCache::Bytes> bytes = kept ? kept->Find(key) : std::nullopt) {
    numbers.resize(bytes->size() / sizeof(float));
    // The floats are kept as their raw bytes, so what a caller puts in comes back in the same
    // order and without rounding.
    std::memcpy(numbers.data(), bytes->data(), numbers.size() * sizeof(float));
    return numbers;
  }
  DrawingCosts::Making making(DrawingWork::Edges, file);
  numbers = find();
  if (!kept) return numbers;
  auto first = reinterpret_cast<const uint8_t*>(numbers.data());
  kept->Keep(key, {first, first + numbers.size() * sizeof(float)});
  return numbers;
}

// The width tells whether the frame is known. The first call for a part may wait, and it changes
// mutable members although the method is const.
const Rect& SpriteSource::Frame() const {
  if (frame.width > 0) return frame;
  Workshop::Threads().Finish(*edges);
  if (edges->found.width <= 0) throw ContentError(file + ": a part shows nothing");
  frame = edges->found;
  // Lets go of the task and the copy of the source in it; other copies of this source hold their
  // own pointer to it.
  edges = nullptr;
  return frame;
}

std::vector<std::vector<Vector2>> SpriteSource::Outline() const {
  constexpr float tolerance = 2.25f;  // less makes corners of a slanting edge, and each costs the solver time
  const Rect& whole = Frame();
  Figures numbers = Known("outline", [&] {
    Figures found;
    // Drawn at one pixel for each length, so the points need no scaling.
    for (const auto& ring : TraceOutline(Draw(whole, RoundToInt(whole.width), RoundToInt(whole.height)), tolerance)) {
      // The rings are laid flat, each as its count and then its points: a triangle takes seven
      // figures, 3 and three pairs.
      found.push_back(static_cast<float>(ring.size()));
      for (Vector2 point : ring) found.insert(found.end(), {point.x, point.y});
    }
    return found;
  });
  std::vector<std::vector<Vector2>> rings;
  for (size_t i = 0; i < numbers.size();) {
    std::vector<Vector2>& ring = rings.emplace_back(static_cast<size_t>(numbers[i++]));
    // Reads in the order written above; at throws when the kept figures end too soon.
    for (Vector2& point : ring) point = {numbers.at(i), numbers.at(i + 1)}, i += 2;
  }
  return rings;
}

// The library goes over all pixels for every shape, and a part is small on its page. So a rough picture says where to
// look; what is too faint for that makes the fine one reach its rim, or stay empty.
std::optional<Rect> SpriteSource::FindEdges() const {
  // One pixel for 5 by 5 of the drawing's, so the first look has about a 25th of the pixels.
  constexpr float rough = 5;
  Rect all{page.x, page.y, std::ceil(page.width), std::ceil(page.height)};
  auto look = [&](const Rect& region, float pixel) {
    // The count is rounded up and the region widened to match, which keeps the pixels square for
    // EdgesIn: 12 across at 5 makes 3 pixels that cover 15.
    int width = static_cast<int>(std::ceil(region.width / pixel)),
        height = static_cast<int>(std::ceil(region.height / pixel));
    Rect drawn{region.x, region.y, static_cast<float>(width) * pixel, static_cast<float>(height) * pixel};
    return EdgesIn(Draw(drawn, width, height), drawn);
  };
  if (std::optional<Rect> about = look(all, rough)) {
    Rect near = Around(*about, rough, all);
    std::optional<Rect> edges = look(near, 1);
    // The two differ when the edges reach the rim of the near region inside the page: something
    // may go on beyond it, so the whole page is looked at. At the page's own rim both stop alike,
    // and the result holds.
    if (edges && Around(*edges, 1, near) == Around(*edges, 1, all)) return edges;
  }
  return look(all, 1);
}

std::vector<SpriteSource> SpriteSource::Shards(int columns, int rows) const {
  constexpr float smallest = 16, beyond = 100, deepestJag = 12;
  const Rect& whole = Frame();
  // A single cell has no cracks: the picture is the same, so the copy keeps its digest.
  if (columns * rows == 1) {
    SpriteSource all = *this;
    all.pivot.reset();
    all.border = {};
    return {all};
  }
  // No crack runs along the drawing's own edges.
  auto crack = [&](float start, float length, int index, int count) {
    float share = static_cast<float>(index) / static_cast<float>(count);
    // Pushes the outer cracks out by 100, farther than the jags are to reach. A width of 300 in 3
    // columns from 0 has cracks at -100, 100, 200 and 400.
    return start + length * share + (index == 0 ? -beyond : index == count ? beyond : 0);
  };
  auto corner = [&](int x, int y) {
    return Vector2{crack(whole.x, whole.width, x, columns), crack(whole.y, whole.height, y, rows)};
  };
  // Cells are numbered row by row: in 3 columns, index 4 is the middle one of the second row. The
  // cell has straight sides, and BreakOff bends them.
  auto pieceOf = [&](size_t index) {
    int i = static_cast<int>(index);
    SpriteSource piece = *this;
    piece.cell = Rect::Between(corner(i % columns, i / columns), corner(i % columns + 1, i / columns + 1));
    piece.pivot.reset();
    piece.border = {};
    return piece;
  };
  std::string grid = " shards " + std::to_string(columns) + " " + std::to_string(rows);
  Figures sides = Known(grid, [&] {
    Rect drawn{whole.x, whole.y, std::ceil(whole.width), std::ceil(whole.height)};
    // Drawn once for all cells, which are then cropped from it; only the finding of pieces is
    // kept, not their pixels.
    Pixels unbroken = Draw(drawn, RoundToInt(drawn.width), RoundToInt(drawn.height));
    Figures found;
    for (size_t i = 0; i < static_cast<size_t>(columns * rows); i++) {
      SpriteSource piece = pieceOf(i);
      // The margin leaves room for jags that reach into the neighbouring cells.
      Rect reach = Around(*piece.cell, deepestJag, drawn);
      Pixels pixels = Cropped(unbroken, drawn, reach);
      piece.BreakOff(pixels, reach);
      // One cell can hold several things apart from each other, and each that is large enough
      // becomes a piece of its own.
      for (Pixels thing = TakeThing(pixels); std::optional<Rect> edges = EdgesIn(thing, reach);
           thing = TakeThing(pixels))
        if (std::max(edges->width, edges->height) >= smallest && !IsSplinter(thing) &&
            !IsHollow(thing, {edges->width, edges->height}))
          found.insert(found.end(), {static_cast<float>(i), edges->x, edges->y, edges->width, edges->height});
    }
    return found;
  });
  std::vector<SpriteSource> pieces;
  // Five figures for each piece: the cell's index, then its frame.
  for (size_t i = 0; i < sides.size(); i += 5) {
    SpriteSource& piece = pieces.emplace_back(pieceOf(static_cast<size_t>(sides[i])));
    piece.frame = {sides[i + 1], sides[i + 2], sides[i + 3], sides[i + 4]};
    // Here i is the place in the list and not the cell, so two pieces from one cell get different
    // digests.
    if (!digest.empty()) piece.digest = Md5(digest + grid + " " + std::to_string(i));
  }
  return pieces;
}

// Clears what lies beyond the cell's cracks, and inks their edges.
void SpriteSource::BreakOff(Pixels& pixels, const Rect& region) const {
  constexpr float inkWidth = 5, ink[] = {0x2a, 0x23, 0x20};
  // Depends on the place in the drawing alone, so both neighbours of a crack, and pictures of any
  // size, get the same line. The 9.4 is half of 8 + 27 * 0.4.
  auto jag = [](float along) { return PingPong(along, 8) + PingPong(along, 27) * 0.4f - 9.4f; };
  float pixel = region.width / static_cast<float>(pixels.width),
        pixelHeight = region.height / static_cast<float>(pixels.height);
  uint8_t* color = pixels.colors.data();
  auto xOf = [&](int column) { return region.x + (static_cast<float>(column) + 0.5f) * pixel; };
  std::vector<float> columnJags;
  for (int column = 0; column < pixels.width; column++) columnJags.push_back(jag(xOf(column)));
  // The pixels are stored from the lowest row up, while y goes down, so the rows are counted
  // backwards as the pointer moves on.
  for (int row = pixels.height - 1; row >= 0; row--) {
    float y = region.y + (static_cast<float>(row) + 0.5f) * pixelHeight, rowJag = jag(y);
    for (int column = 0; column < pixels.width; column++, color += 4) {
      if (color[3] == 0) continue;
      float x = xOf(column);
      Vector2 bent{x + rowJag, y + columnJags[static_cast<size_t>(column)]}, low = bent - cell->Min(),
                                                                             high = cell->Max() - bent;
      // The distance to the nearest crack in lengths of the drawing, below zero when the pixel
      // lies beyond it.
      float inside = std::min({low.x, low.y, high.x, high.y});
      // Both fade over about one and a half pixels instead of ending hard. On the crack itself a
      // pixel is half kept and fully inked; 5 inside, at one pixel a length, it is fully kept and
      // half inked.
      float kept = Clamp01(inside / pixel * 0.7f + 0.5f), inked = Clamp01((inkWidth - inside) / pixel * 0.7f + 0.5f);
      // The colours come before the alpha, since the ink is multiplied by the alpha the pixel
      // still has here.
      for (int i = 0; i < 3; i++)
        color[i] = static_cast<uint8_t>(Lerp(color[i], ink[i] * color[3] / 255, inked) * kept);
      color[3] = static_cast<uint8_t>(color[3] * kept);
    }
  }
}

// Without a pivot of its own this may wait for the edges, as Frame does.
Vector2 SpriteSource::Pivot() const { return pivot ? *pivot : Frame().Center(); }

SpriteSource::Pixels SpriteSource::Draw(const Rect& region, int width, int height) const {
  DrawingCosts::Making making(DrawingWork::Picture, file, width, height);
  SDL_Surface* surface = nullptr;
  if (!svg) {
    surface = AsBytes(IMG_Load(file.c_str()), file);
    // Copies the alpha along with the colours instead of blending them onto the empty surface.
    SDL_SetSurfaceBlendMode(surface, SDL_BLENDMODE_NONE);
    SDL_Surface* part = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32);
    float across = static_cast<float>(width) / region.width, down = static_cast<float>(height) / region.height;
    // Places the whole page so that the region falls on the picture: for a region from x 50, 100
    // wide, in 200 pixels, the page starts at -100. What sticks out is clipped.
    SDL_Rect place{RoundToInt(-region.x * across), RoundToInt(-region.y * down), RoundToInt(page.width * across),
                   RoundToInt(page.height * down)};
    SDL_BlitScaled(surface, nullptr, part, &place);
    SDL_FreeSurface(surface);
    surface = part;
  } else {
    std::ostringstream text;
    // Without the aspect ratio the region fills the picture exactly, even when width and height
    // stretch it differently.
    text << "<svg xmlns=\"http://www.w3.org/2000/svg\" preserveAspectRatio=\"none\" width=\"" << width << "\" height=\""
         << height << "\" viewBox=\"" << region.x << ' ' << region.y << ' ' << region.width << ' ' << region.height
         << "\">" << *svg << "</svg>";
    std::string drawing = text.str();
    // Reads the string's own memory without a copy, so the string has to outlive it.
    SDL_RWops* source = SDL_RWFromConstMem(drawing.data(), static_cast<int>(drawing.size()));
    surface = IMG_LoadSizedSVG_RW(source, 0, 0);
    // Closed before AsBytes, which may throw.
    SDL_RWclose(source);
    surface = AsBytes(surface, file);
  }
  Pixels pixels = TakePixels(*surface);
  SDL_FreeSurface(surface);
  if (!cell) return pixels;
  // The shard is cut again from the full drawing by the same rule as in Shards, at whatever size
  // is asked for.
  BreakOff(pixels, region);
  // Only one thing can reach all sides of a shard's frame: the shard. What else shows there is another one's.
  auto area = [&](const Pixels& thing) {
    std::optional<Rect> edges = EdgesIn(thing, region);
    return edges ? edges->width * edges->height : 0;
  };
  Pixels shard = TakeThing(pixels);
  // Ends with the first empty thing, whose area is 0. The largest by its bounds wins, not the one
  // with the most pixels.
  for (Pixels other = TakeThing(pixels); area(other) > 0; other = TakeThing(pixels))
    if (area(other) > area(shard)) shard = std::move(other);
  return shard;
}

/*
 * Turns a drawing into quads, and keeps what is costly to derive from it. Everything hangs on
 * Data: the source, two textures, the outline and the shards. Outlines and shards are made by
 * Workshop tasks, which are queued at the first request and finished when the result is needed.
 * Draw works out how sharp the sprite appears, gets a texture for that, cuts both sides of the
 * place into strips and adds a quad for each crossing of two strips.
 */
#include "runtime/graphics/Sprite.h"

#include <map>

#include "runtime/content/Content.h"
#include "runtime/graphics/DrawList.h"
#include "runtime/graphics/SharpTexture.h"
#include "runtime/graphics/SpriteSource.h"
#include "runtime/graphics/Texture.h"

namespace {
// A place along one side of a rectangle, and what the texture has there for the piece that ends and for the one that
// begins.
struct Cut {
  // The last two differ where a sliced middle is cropped: the texture skips a stretch there.
  float place, before, after;
};

// Of one side: two, or four when its borders are kept.
struct Cuts {
  std::array<Cut, 4> all;
  size_t count = 0;
  void Add(const Cut& cut) { all[count++] = cut; }
};

struct Side {
  float start, length;      // of the place that is filled
  float pixel;              // the length of one there
  float pixels, low, high;  // of the drawing: its length and its borders
  // The picture without its clear edge, in shares of the texture from 0 to 1.
  float part, partLength;   // of the texture
};

// One side cut so that the borders keep their length. The outermost cuts take in the texture's clear edge.
Cuts CutsOf(const Side& side) {
  const auto& [start, length, pixel, pixels, low, high, part, partLength] = side;
  Cuts cuts;
  // With 1 clear pixel on either side of 100, part is 1/102 and partLength 100/102, so this is
  // 0.01. The outermost cuts then move out by a hundredth of the length and show the texture from
  // 0 to 1.
  float edge = part / partLength;  // as a share of the picture
  bool sliced = low + high > 0;
  // Borders that don't fit shrink together: two of 10 pixels at 0.05 need 1 unit, so a length of
  // 0.5 halves them.
  float shrink = sliced ? std::min(1.0f, length / ((low + high) * pixel)) : 1;
  float outer = sliced ? edge * pixels * pixel * shrink : edge * length;
  cuts.Add({start - outer, 0, 0});
  if (sliced) {
    // A middle that is shorter than in the drawing shows only a part of it: squeezed, it would be blurred along the
    // other side too.
    float middle = pixels - low - high, left = std::clamp(length / pixel - low - high, 0.0f, middle);
    float lowEnd = part + low / pixels * partLength, highStart = part + (1 - high / pixels) * partLength;
    // Cropped evenly from both ends of the middle: of 100 pixels with borders of 10, a length of
    // 60 leaves 40 of the middle's 80, and 20 are skipped at each inner cut. A longer place skips
    // none and stretches the middle.
    float hidden = (middle - left) / 2 / pixels * partLength;
    cuts.Add({start + low * pixel * shrink, lowEnd, lowEnd + hidden});
    cuts.Add({start + length - high * pixel * shrink, highStart - hidden, highStart});
  }
  cuts.Add({start + length + outer, 1, 1});
  return cuts;
}

struct Tracing : Workshop::Task {
  explicit Tracing(const SpriteSource& source) : source(source) {}
  void Work() override { outline = source.Outline(); }
  // The task's own SpriteSource, not a reference into the sprite's Data, which may go first.
  SpriteSource source;
  std::vector<std::vector<Vector2>> outline;
};
}  // namespace

// Const methods of Sprite can fill these caches, because a const unique_ptr still gives access to
// what it points to.
struct Sprite::Data {
  explicit Data(SpriteSource source) : source(std::move(source)) {}
  std::optional<Rect> bounds;  // once they were asked for, as every frame does
  SpriteSource source;
  bool isPart = false;
  // Kept apart because one has a clear edge and the other must wrap without a seam.
  SharpTexture single{false}, repeating{true};
  std::vector<std::vector<Vector2>> outline;
  std::shared_ptr<Tracing> tracing;
  std::map<std::pair<int, int>, std::vector<Shard>> shards;  // by columns and rows
  std::map<std::pair<int, int>, std::shared_ptr<Breaking>> breaking;
  // Owns the sprites that the shards refer to. Held by pointer, they stay where they are when the
  // vector grows.
  std::vector<std::unique_ptr<Sprite>> shardSprites;

  Picture PictureFor(float sharpness, bool repeats, float least);
};

// The initialiser is what counts: it registers the loader for both kinds of file while the program
// starts.
const bool Sprite::known =
    Content::AddKind({&Sprite::StaticType(), "Sprites", {".svg", ".png"}, &Sprite::Read, &SpriteSource::Parts});

Sprite::Sprite() = default;
// Defined here, where Data is complete, as the unique_ptr needs for deleting it.
Sprite::~Sprite() = default;

Asset* Sprite::Read(const std::filesystem::path& file, const std::string& part) {
  auto sprite = std::make_unique<Sprite>();
  // A new sprite has no data, and the methods don't check for it, so it is filled before the
  // sprite is handed out.
  sprite->data = std::make_unique<Data>(SpriteSource(file, part));
  sprite->data->isPart = !part.empty();
  return sprite.release();
}

Vector2 Sprite::PixelSize() const { return data->source.Frame().Size(); }

Vector2 Sprite::Place() const {
  Vector2 pixels = data->source.Pivot() - data->source.origin;
  return Vector2{pixels.x, -pixels.y} / PixelsPerUnit;
}

Vector2 Sprite::Size() const { return PixelSize() / PixelsPerUnit; }
Vector4 Sprite::Border() const { return data->source.border; }

Rect Sprite::Bounds() const {
  if (data->bounds) return *data->bounds;
  const Rect& frame = data->source.Frame();
  Vector2 pivot = data->source.Pivot();
  // The drawing's y runs down and the world's up, so the bottom comes from the frame's far side. A
  // frame of 40 by 20 at 0, 0 with its pivot at 20, 10 gives -1, -0.5, 2, 1.
  return data->bounds.emplace(Rect{(frame.x - pivot.x) / PixelsPerUnit,
                                   (pivot.y - frame.y - frame.height) / PixelsPerUnit, frame.width / PixelsPerUnit,
                                   frame.height / PixelsPerUnit});
}

const std::vector<std::vector<Vector2>>& Sprite::Outline() const {
  if (!data->outline.empty()) return data->outline;
  if (!data->tracing) {
    data->tracing = std::make_shared<Tracing>(data->source);
    Workshop::Threads().Add(data->tracing, Workshop::Urgency::Soon);
  }
  // Work done ahead doesn't wait: the caller gets an empty outline, and a later call collects the
  // result.
  if (Workshop::Ahead::isNow) return data->outline;
  Workshop::Threads().Finish(*data->tracing);
  data->outline = std::move(data->tracing->outline);
  data->tracing = nullptr;
  Rect bounds = Bounds();
  // The traced points count from the lower left corner, which is the minimum of the bounds.
  for (std::vector<Vector2>& ring : data->outline)
    for (Vector2& point : ring) point = bounds.Min() + point / PixelsPerUnit;
  return data->outline;
}

Ref<Sprite> Sprite::InLook(SpriteLook look) {
  const SpriteSource& source = data->source;
  // Tested before hasLooks, so even a drawing without looks gives nothing outside its range of
  // upgrades.
  if (look.upgrade < source.firstUpgrade || look.upgrade > source.lastUpgrade) return nullptr;
  if (!source.hasLooks) return this;
  std::string name = Path();
  SpriteLook::CutFrom(name);
  bool needsSlash = !data->isPart && !name.ends_with('/');
  return Content::Load<Sprite>(name + (needsSlash ? "/" : "") + look.Suffix());
}

struct Sprite::Breaking : Workshop::Task {
  Breaking(const SpriteSource& source, int columns, int rows) : source(source), columns(columns), rows(rows) {}
  void Work() override { pieces = source.Shards(columns, rows); }
  SpriteSource source;
  int columns, rows;
  std::vector<SpriteSource> pieces;
};

// Does nothing when this grid is ready or already under way, so it may be called repeatedly.
void Sprite::PrepareShards(int columns, int rows) const {
  if (data->shards.contains({columns, rows})) return;
  std::shared_ptr<Breaking>& breaking = data->breaking[{columns, rows}];
  if (breaking) return;
  breaking = std::make_shared<Breaking>(data->source, columns, rows);
  Workshop::Threads().Add(breaking, Workshop::Urgency::Soon);
}

const std::vector<Sprite::Shard>& Sprite::Shards(int columns, int rows) const {
  if (auto known = data->shards.find({columns, rows}); known != data->shards.end()) return known->second;
  PrepareShards(columns, rows);
  // PrepareShards has just made sure of the entry, without which mapped() would have no node to
  // read. Taking it out also ends the task's stay in the map.
  std::shared_ptr<Breaking> breaking = data->breaking.extract({columns, rows}).mapped();
  Workshop::Threads().Finish(*breaking);
  std::vector<Shard>& shards = data->shards[{columns, rows}];
  for (SpriteSource& piece : breaking->pieces) {
    // From pivot to pivot, with y turned round: 20 pixels right and 10 down become 1, -0.5.
    Vector2 offset = (piece.Pivot() - data->source.Pivot()) / PixelsPerUnit;
    Sprite& sprite = *data->shardSprites.emplace_back(std::make_unique<Sprite>());
    sprite.data = std::make_unique<Data>(std::move(piece));
    shards.push_back({sprite, {offset.x, -offset.y}});
  }
  return shards;
}

Sprite::Picture Sprite::PictureFor(float sharpness, bool repeats) const {
  return data->PictureFor(sharpness, repeats, 0);
}

Sprite::Picture Sprite::Data::PictureFor(float sharpness, bool repeats, float least) {
  // One transparent pixel, shown while there is no texture yet, so callers never get a null one.
  static Texture nothing(1, 1, std::vector<uint8_t>(4), Texture::Format::Colour, true);
  SharpTexture& made = repeats ? repeating : single;
  if (Workshop::Ahead::isNow)
    made.Prepare(source, sharpness);
  else
    made.Show(source, sharpness, least);
  return made.Get() ? Picture{made.Get(), made.Part()} : Picture{&nothing, {0, 0, 1, 1}};
}

void Sprite::ReleaseData() {
  data->single.DropUnseen();
  data->repeating.DropUnseen();
  // The shards are sprites with textures of their own, and are reached through their owner.
  for (const std::unique_ptr<Sprite>& shard : data->shardSprites) shard->ReleaseData();
}

void Sprite::Draw(DrawList& list, DrawStyle style, const Matrix& toWorld, Rect place, const Color& color,
                  SpriteFill fill, float pixel) const {
  // What can't be seen asks for no texture, so that its old one can be dropped. A transparent
  // sprite still counts when it has a mask step.
  bool isSeen = place.width > 0 && place.height > 0 && (color.a > 0 || style.maskStep) && toWorld.x != Vector3() &&
                toWorld.y != Vector3();
  if (!isSeen) return;
  Vector2 pixels = PixelSize();
  Vector2 shown =
      fill == SpriteFill::Stretched ? Vector2{place.width / pixels.x, place.height / pixels.y} : Vector2{pixel, pixel};
  // The sharper direction decides the texture's size. The more squeezed one, below, decides
  // whether it needs smaller levels.
  float sharpness = std::max(shown.x * list.SharpnessAlong(toWorld.x), shown.y * list.SharpnessAlong(toWorld.y));
  float least = std::min(shown.x * toWorld.x.Length(), shown.y * toWorld.y.Length()) * list.pixelsPerUnit;
  bool tiled = fill == SpriteFill::Tiled;
  Picture picture = data->PictureFor(sharpness, tiled, least);
  style.texture = picture.texture;

  Cuts across, up;
  if (tiled) {
    // Texture coordinates count repeats here: 40 pixels at 0.05 are 2 units, so a place 5 units
    // wide runs from 0 to 2.5.
    float countAcross = place.width / (pixels.x * pixel), countUp = place.height / (pixels.y * pixel);
    across.Add({place.x, 0, 0}), across.Add({place.x + place.width, countAcross, countAcross});
    up.Add({place.y, 0, 0}), up.Add({place.y + place.height, countUp, countUp});
  } else {
    Vector4 kept = fill == SpriteFill::Sliced ? Border() : Vector4();
    // Cuts run from left to right and from the bottom up, so the borders are taken as left and
    // right, then bottom and top.
    across = CutsOf({place.x, place.width, pixel, pixels.x, kept.x, kept.z, picture.part.x, picture.part.width});
    up = CutsOf({place.y, place.height, pixel, pixels.y, kept.w, kept.y, picture.part.y, picture.part.height});
  }
  uint32_t packed = PackColor(color);
  auto corner = [&](float x, float y, float u, float v) { return Vertex{toWorld * Vector3{x, y}, {u, v}, packed}; };
  // Two cuts each way give one quad, four give nine. Each quad starts with the "after" of its
  // lower cut and ends with the "before" of its upper one.
  for (size_t y = 0; y + 1 < up.count; y++) {
    for (size_t x = 0; x + 1 < across.count; x++) {
      const Cut &left = across.all[x], &right = across.all[x + 1], &low = up.all[y], &high = up.all[y + 1];
      list.AddQuad(style, {corner(left.place, low.place, left.after, low.after),
                           corner(right.place, low.place, right.before, low.after),
                           corner(right.place, high.place, right.before, high.before),
                           corner(left.place, high.place, left.after, high.before)});
    }
  }
}

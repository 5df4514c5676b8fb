#include "runtime/graphics/Sprite.h"

#include <map>
#include <unordered_set>

#include "runtime/content/Content.h"
#include "runtime/graphics/DrawList.h"
#include "runtime/graphics/Drawing.h"
#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/Outline.h"
#include "runtime/graphics/SpriteSource.h"
#include "runtime/graphics/Texture.h"

namespace {
constexpr float largestTexture = 4096;
}  // namespace

// A texture made for one sharpness. It is made anew when the sprite is shown larger, and with room to grow, for that is
// often a zoom.
struct SharpTexture {
  SharpTexture() { All().insert(this); }
  ~SharpTexture() { All().erase(this); }
  SharpTexture(const SharpTexture&) = delete;
  static std::unordered_set<SharpTexture*>& All() {
    static auto* all = new std::unordered_set<SharpTexture*>();  // sprites end after it would
    return *all;
  }

  std::unique_ptr<Texture> texture;
  float sharpness = 0;
  int lastShown = 0;
  Rect part;

  void Make(const SpriteSource& source, float wanted, bool repeats) {
    lastShown = Drawing::Frames();
    Rect frame = source.Frame();
    float sharpest = std::min(source.sharpest, (largestTexture - 2) / std::max(frame.width, frame.height));
    wanted = std::min(wanted, sharpest);
    if (texture && wanted <= sharpness * 1.1f) return;
    sharpness = texture ? std::min(wanted * 1.4f, sharpest) : wanted;
    // A soft drawing has large pixels: a clear edge would show, and is not needed.
    float edge = repeats || sharpness >= source.sharpest ? 0 : 1;
    float width = std::max(1.0f, std::round(frame.width * sharpness)),
          height = std::max(1.0f, std::round(frame.height * sharpness));
    float pixelWidth = frame.width / width, pixelHeight = frame.height / height;
    Rect region{frame.x - pixelWidth * edge, frame.y - pixelHeight * edge, frame.width + pixelWidth * edge * 2,
                frame.height + pixelHeight * edge * 2};
    float allWidth = width + edge * 2, allHeight = height + edge * 2;
    SpriteSource::Pixels pixels = source.Draw(region, static_cast<int>(allWidth), static_cast<int>(allHeight));
    if (edge > 0) ClearEdge(pixels);
    part = {edge / allWidth, edge / allHeight, width / allWidth, height / allHeight};
    Texture::Retire(std::move(texture));
    texture = std::make_unique<Texture>(pixels.width, pixels.height, std::move(pixels.colors), Texture::Format::Colour,
                                        repeats);
  }

  void DropUnseen() {
    constexpr int lately = 2;
    if (lastShown + lately < Drawing::Frames()) texture = nullptr;
  }

  // Turned sprites have smooth sides only where their picture ends in nothing.
  static void ClearEdge(SpriteSource::Pixels& pixels) {
    auto clear = [&](int x, int y) {
      std::fill_n(&pixels.colors[static_cast<size_t>((y * pixels.width + x) * 4)], 4, uint8_t{0});
    };
    for (int x = 0; x < pixels.width; x++) clear(x, 0), clear(x, pixels.height - 1);
    for (int y = 0; y < pixels.height; y++) clear(0, y), clear(pixels.width - 1, y);
  }
};

namespace {
// A place along one side of a rectangle, and what the texture has there for the piece that ends and for the one that
// begins.
struct Cut {
  float place, before, after;
};

struct Side {
  float start, length;      // of the place that is filled
  float pixel;              // the length of one there
  float pixels, low, high;  // of the drawing: its length and its borders
  float part, partLength;   // of the texture
};

// One side cut so that the borders keep their length. The outermost cuts take in the texture's clear edge.
std::vector<Cut> CutsOf(const Side& side) {
  const auto& [start, length, pixel, pixels, low, high, part, partLength] = side;
  std::vector<Cut> cuts;
  float edge = part / partLength;  // as a share of the picture
  bool sliced = low + high > 0;
  float shrink = sliced ? std::min(1.0f, length / ((low + high) * pixel)) : 1;
  float outer = sliced ? edge * pixels * pixel * shrink : edge * length;
  cuts.push_back({start - outer, 0, 0});
  if (sliced) {
    // A middle that is shorter than in the drawing shows only a part of it: squeezed, it would be blurred along the
    // other side too.
    float middle = pixels - low - high, left = std::clamp(length / pixel - low - high, 0.0f, middle);
    float lowEnd = part + low / pixels * partLength, highStart = part + (1 - high / pixels) * partLength;
    float hidden = (middle - left) / 2 / pixels * partLength;
    cuts.push_back({start + low * pixel * shrink, lowEnd, lowEnd + hidden});
    cuts.push_back({start + length - high * pixel * shrink, highStart - hidden, highStart});
  }
  cuts.push_back({start + length + outer, 1, 1});
  return cuts;
}
}  // namespace

struct Sprite::Data {
  explicit Data(SpriteSource source) : source(std::move(source)) {}
  SpriteSource source;
  bool isPart = false;
  SharpTexture single, repeating;
  std::vector<std::vector<Vector2>> outline;
  std::map<std::pair<int, int>, std::vector<Shard>> shards;  // by columns and rows
  std::vector<std::unique_ptr<Sprite>> shardSprites;
};

const bool Sprite::known =
    Content::AddKind({&Sprite::StaticType(), "Sprites", {".svg", ".png"}, &Sprite::Read, &SpriteSource::Parts});

Sprite::Sprite() = default;
Sprite::~Sprite() = default;

Asset* Sprite::Read(const std::filesystem::path& file, const std::string& part) {
  auto sprite = std::make_unique<Sprite>();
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
  const Rect& frame = data->source.Frame();
  Vector2 pivot = data->source.Pivot();
  return {(frame.x - pivot.x) / PixelsPerUnit, (pivot.y - frame.y - frame.height) / PixelsPerUnit,
          frame.width / PixelsPerUnit, frame.height / PixelsPerUnit};
}

const std::vector<std::vector<Vector2>>& Sprite::Outline() const {
  if (!data->outline.empty()) return data->outline;
  DrawingCosts::Making making(DrawingWork::Edges, Path());
  const Rect& frame = data->source.Frame();
  Rect bounds = Bounds();
  constexpr float tolerance = 1.5f;  // much less would make corners of the steps of a slanting edge
  data->outline = TraceOutline(data->source.Draw(frame, RoundToInt(frame.width), RoundToInt(frame.height)), tolerance);
  for (std::vector<Vector2>& ring : data->outline)
    for (Vector2& point : ring) point = bounds.Min() + point / PixelsPerUnit;
  return data->outline;
}

Ref<Sprite> Sprite::InLook(SpriteLook look) {
  const SpriteSource& source = data->source;
  if (look.upgrade < source.firstUpgrade || look.upgrade > source.lastUpgrade) return nullptr;
  if (!source.hasLooks) return this;
  std::string name = Path();
  SpriteLook::CutFrom(name);
  bool needsSlash = !data->isPart && !name.ends_with('/');
  return Content::Load<Sprite>(name + (needsSlash ? "/" : "") + look.Suffix());
}

const std::vector<Sprite::Shard>& Sprite::Shards(int columns, int rows) const {
  auto [known, isNew] = data->shards.try_emplace({columns, rows});
  if (!isNew) return known->second;
  for (SpriteSource& piece : data->source.Shards(columns, rows)) {
    Vector2 offset = (piece.Pivot() - data->source.Pivot()) / PixelsPerUnit;
    Sprite& sprite = *data->shardSprites.emplace_back(std::make_unique<Sprite>());
    sprite.data = std::make_unique<Data>(std::move(piece));
    known->second.push_back({sprite, {offset.x, -offset.y}});
  }
  return known->second;
}

Sprite::Picture Sprite::PictureFor(float sharpness, bool repeats) const {
  SharpTexture& made = repeats ? data->repeating : data->single;
  made.Make(data->source, sharpness, repeats);
  return {made.texture.get(), made.part};
}

void Sprite::ReleaseData() {
  data->single.DropUnseen();
  data->repeating.DropUnseen();
  for (const std::unique_ptr<Sprite>& shard : data->shardSprites) shard->ReleaseData();
}

void Sprite::DropUnseenPictures() {
  for (SharpTexture* each : SharpTexture::All()) each->DropUnseen();
}

void Sprite::Draw(DrawList& list, DrawStyle style, const Matrix& toWorld, Rect place, const Color& color,
                  SpriteFill fill, float pixel) const {
  if (place.width <= 0 || place.height <= 0) return;
  Vector2 pixels = PixelSize();
  Vector2 shown =
      fill == SpriteFill::Stretched ? Vector2{place.width / pixels.x, place.height / pixels.y} : Vector2{pixel, pixel};
  float sharpness = list.pixelsPerUnit * std::max(shown.x * toWorld.x.Length(), shown.y * toWorld.y.Length());
  if (sharpness <= 0) return;
  bool tiled = fill == SpriteFill::Tiled;
  Picture picture = PictureFor(sharpness, tiled);
  style.texture = picture.texture;

  std::vector<Cut> across, up;
  if (tiled) {
    float countAcross = place.width / (pixels.x * pixel), countUp = place.height / (pixels.y * pixel);
    across = {{place.x, 0, 0}, {place.x + place.width, countAcross, countAcross}};
    up = {{place.y, 0, 0}, {place.y + place.height, countUp, countUp}};
  } else {
    Vector4 kept = fill == SpriteFill::Sliced ? Border() : Vector4();
    across = CutsOf({place.x, place.width, pixel, pixels.x, kept.x, kept.z, picture.part.x, picture.part.width});
    up = CutsOf({place.y, place.height, pixel, pixels.y, kept.w, kept.y, picture.part.y, picture.part.height});
  }
  uint32_t packed = PackColor(color);
  auto corner = [&](float x, float y, float u, float v) { return Vertex{toWorld * Vector3{x, y}, {u, v}, packed}; };
  for (size_t y = 0; y + 1 < up.size(); y++) {
    for (size_t x = 0; x + 1 < across.size(); x++) {
      const Cut &left = across[x], &right = across[x + 1], &low = up[y], &high = up[y + 1];
      list.AddQuad(style, {corner(left.place, low.place, left.after, low.after),
                           corner(right.place, low.place, right.before, low.after),
                           corner(right.place, high.place, right.before, high.before),
                           corner(left.place, high.place, left.after, high.before)});
    }
  }
}

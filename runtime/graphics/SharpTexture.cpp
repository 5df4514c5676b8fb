#include "runtime/graphics/SharpTexture.h"

#include <cstring>
#include <unordered_set>

#include "runtime/graphics/Drawing.h"
#include "runtime/storage/DiskCache.h"
#include "runtime/storage/SaveFile.h"

namespace {
constexpr float largestTexture = 4096;
constexpr float tooCoarse = 1.1f, tooSharp = 2;
// A picture as large as the screen is hardly ever shown smaller than it is, and has no smaller levels until then. All
// others have them: a driver that compiles a shader for each mixture of the two would compile hundreds.
constexpr int withoutLevels = 1'000'000;
constexpr float needsLevels = 1.3f;  // the card takes the first smaller one at 1.4

// Those that have a picture, or wait for one: far fewer than there are.
std::unordered_set<SharpTexture*>& Holders() {
  static auto* holders = new std::unordered_set<SharpTexture*>();  // sprites end after it would
  return *holders;
}

// Turned sprites have smooth sides only where their picture ends in nothing.
void ClearEdge(SpriteSource::Pixels& pixels) {
  auto clear = [&](int x, int y) {
    std::fill_n(&pixels.colors[static_cast<size_t>((y * pixels.width + x) * 4)], 4, uint8_t{0});
  };
  for (int x = 0; x < pixels.width; x++) clear(x, 0), clear(x, pixels.height - 1);
  for (int y = 0; y < pixels.height; y++) clear(0, y), clear(pixels.width - 1, y);
}
}  // namespace

struct SharpTexture::Order : Workshop::Task {
  Order(const SpriteSource& source, float sharpness, bool repeats, bool isOnlyKept)
      : source(source), sharpness(sharpness), repeats(repeats), isOnlyKept(isOnlyKept) {}

  SpriteSource source;
  float sharpness;
  bool repeats, isOnlyKept;
  // What has been made. It lies on the disk as the pixels and, behind them, the rest.
  SpriteSource::Pixels pixels;
  struct Size {
    int width, height, edge;  // the last is clear
  } size{};

  void Work() override {
    std::shared_ptr<DiskCache> kept = source.Digest().empty() ? nullptr : DiskCache::Shared();
    std::string key = kept ? Key() : "";
    if (isOnlyKept && (!kept || kept->Has(key))) return;
    if (kept && Read(kept->Find(key))) return;
    Draw();
    if (kept) Write(*kept, key);
    if (isOnlyKept) pixels = {};
  }

  // The camera stands nearly as it did the last time: one that is nearly as large does.
  std::string Key() const {
    constexpr float stepsToDouble = 12;
    return Md5(source.Digest() + (repeats ? " tile " : " picture ") +
               std::to_string(RoundToInt(std::log2(sharpness) * stepsToDouble)));
  }

  bool Read(std::optional<DiskCache::Bytes> found) {
    if (!found || found->size() < sizeof size) return false;
    size_t count = found->size() - sizeof size;
    std::memcpy(&size, &(*found)[count], sizeof size);
    if (size.width <= 0 || size.height <= 0 || count != static_cast<size_t>(size.width) * size.height * 4) return false;
    found->resize(count);
    pixels = {size.width, size.height, std::move(*found)};
    return true;
  }
  // Several threads do this at once, each with a picture that may be as large as the screen: it is not copied.
  void Write(DiskCache& kept, const std::string& key) {
    size_t count = pixels.colors.size();
    pixels.colors.reserve(count + sizeof size);
    pixels.colors.resize(count + sizeof size);
    std::memcpy(&pixels.colors[count], &size, sizeof size);
    kept.Keep(key, pixels.colors);
    pixels.colors.resize(count);
  }

  void Draw() {
    Rect frame = source.Frame();
    // A soft drawing has large pixels: a clear edge would show, and is not needed.
    float edge = repeats || sharpness >= source.sharpest ? 0 : 1;
    float width = std::max(1.0f, std::round(frame.width * sharpness)),
          height = std::max(1.0f, std::round(frame.height * sharpness));
    float pixelWidth = frame.width / width, pixelHeight = frame.height / height;
    Rect region{frame.x - pixelWidth * edge, frame.y - pixelHeight * edge, frame.width + pixelWidth * edge * 2,
                frame.height + pixelHeight * edge * 2};
    size = {static_cast<int>(width + edge * 2), static_cast<int>(height + edge * 2), static_cast<int>(edge)};
    pixels = source.Draw(region, size.width, size.height);
    if (edge > 0) ClearEdge(pixels);
  }
};

SharpTexture::SharpTexture(bool repeats) : repeats(repeats) {}
SharpTexture::~SharpTexture() { Holders().erase(this); }

// How often lately it was shown larger than it was made for, and how often much smaller.
void SharpTexture::Watch(float wanted) {
  if (lastShown == Drawing::Frames()) {
    most = std::max(most, wanted);
    return;
  }
  coarseFrames = most > sharpness * tooCoarse ? coarseFrames + 1 : 0;
  bool isLarge = texture && texture->Width() * texture->Height() > 256 * 256;  // else there is nothing to save
  spareFrames = isLarge && most * tooSharp < sharpness ? spareFrames + 1 : 0;
  lastShown = Drawing::Frames();
  most = wanted;
}

// None when what is there will do.
float SharpTexture::NextSharpness(float wanted) const {
  constexpr int toGrow = 12, toShrink = 60;
  if (!texture && !order) return wanted;
  float made = std::max(texture ? sharpness : 0, order ? order->sharpness : 0);
  if (Workshop::IsExact()) return wanted > made * tooCoarse ? wanted : 0;
  return !order && (coarseFrames >= toGrow || spareFrames >= toShrink) ? most : 0;
}

void SharpTexture::Show(const SpriteSource& source, float wanted, float least) {
  const Rect& frame = source.Frame();
  wanted = std::min({wanted, source.sharpest, (largestTexture - 2) / std::max(frame.width, frame.height)});
  if (order && order->IsDone()) Take();
  Watch(wanted);
  if (float next = NextSharpness(wanted); next > 0) {
    order = std::make_shared<Order>(source, next, repeats, false);
    Holders().insert(this);
    Workshop::Threads().Add(order, texture ? Workshop::Urgency::Soon : Workshop::Urgency::Now);
  }
  if (order && (!texture || Workshop::IsExact()) && Workshop::WaitFor(*order)) Take();
  if (texture && least * needsLevels < sharpness) texture->hasLevels = true;
}

void SharpTexture::Take() {
  std::shared_ptr<Order> done = std::exchange(order, nullptr);
  SpriteSource::Pixels& pixels = done->pixels;
  if (pixels.colors.empty()) pixels = {3, 3, std::vector<uint8_t>(3 * 3 * 4)};  // it could not be drawn
  sharpness = done->sharpness;
  coarseFrames = spareFrames = 0;
  auto edge = static_cast<float>(done->size.edge), width = static_cast<float>(pixels.width),
       height = static_cast<float>(pixels.height);
  part = {edge / width, edge / height, 1 - 2 * edge / width, 1 - 2 * edge / height};
  Texture::Retire(std::move(texture));
  texture = std::make_unique<Texture>(pixels.width, pixels.height, std::move(pixels.colors), Texture::Format::Colour,
                                      repeats);
  texture->hasLevels = pixels.width * pixels.height < withoutLevels;
}

void SharpTexture::Prepare(const SpriteSource& source, float wanted) {
  if (texture || order || wanted <= prepared * tooCoarse || source.Digest().empty()) return;
  prepared = wanted;
  Workshop::Threads().Add(std::make_shared<Order>(source, std::min(wanted, source.sharpest), repeats, true),
                          Workshop::Urgency::Sometime);
}

void SharpTexture::DropUnseen(int frames) {
  if (lastShown + frames >= Drawing::Frames()) return;
  texture = nullptr;
  order = nullptr;  // it may be done, and hold its pixels
}

void SharpTexture::DropAllUnseen(int frames) {
  std::erase_if(Holders(), [&](SharpTexture* each) {
    each->DropUnseen(frames);
    return !each->texture && !each->order;
  });
}

#pragma once
#include <cstdint>
#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "runtime/math/Vector.h"

// One drawing shows a thing at each of its upgrades, whole and destroyed. Behind a name it is written "@2" or "@2x".
struct SpriteLook {
  int upgrade = 0;
  bool destroyed = false;

  std::string Suffix() const { return "@" + std::to_string(upgrade) + (destroyed ? "x" : ""); }
  // Takes it off the end of the name; a name without one has the first look.
  static SpriteLook CutFrom(std::string& name);
};

// What a sprite is drawn from: a PNG file, an SVG drawing, or a part cut from one. Lengths are pixels of the drawing; y
// goes down.
class SpriteSource {
 public:
  // Throws ContentError when the file can't be understood, or has no such part.
  SpriteSource(const std::filesystem::path& file, const std::string& part);
  // The groups that have a pivot.
  static std::vector<std::string> Parts(const std::filesystem::path& file);

  const Rect& Frame() const;  // of what is drawn; of a whole drawing, all of it
  Vector2 Pivot() const;
  bool hasLooks = false;                     // something in it differs from look to look
  int firstUpgrade = 0, lastUpgrade = 9999;  // those at which the part exists
  Vector2 origin;                            // of the whole drawing
  Vector4 border;                            // left, top, right, bottom
  float sharpest = 1e6f;                     // more pixels than this for each of the drawing's would show nothing more

  struct Pixels {
    int width = 0, height = 0;
    std::vector<uint8_t> colors;  // rows go up, alpha is multiplied in
    uint8_t Alpha(int x, int y) const { return colors[static_cast<size_t>((y * width + x) * 4 + 3)]; }
  };
  // A region of the drawing in so many pixels.
  Pixels Draw(const Rect& region, int width, int height) const;
  // As TraceOutline finds it, in pixels from the lower left corner of the frame.
  std::vector<std::vector<Vector2>> Outline() const;
  // What lies in the cells of a grid of jagged cracks, each thing by itself, but for specks.
  std::vector<SpriteSource> Shards(int columns, int rows) const;
  // Stands for all that is drawn; empty for a PNG file, which is read fast enough.
  const std::string& Digest() const { return digest; }

 private:
  struct Edges;
  using Figures = std::vector<float>;
  Figures Known(const std::string& what, const std::function<Figures()>& find) const;
  std::optional<Rect> FindEdges() const;
  void BreakOff(Pixels& pixels, const Rect& region) const;
  std::optional<Rect> cell;  // of a shard
  void ReadSvg(std::string part);
  std::string file;  // a path would hold each of its folders beside it, for thousands of parts
  std::string digest;
  std::shared_ptr<const std::string> svg;  // what stands inside the root element, shared with shards; none for PNG
  Rect page;
  std::optional<Vector2> pivot;          // none: the middle
  mutable Rect frame;                    // of a part, once it was asked for
  mutable std::shared_ptr<Edges> edges;  // of a part, on their way
};

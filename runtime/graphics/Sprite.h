#pragma once
#include <memory>

#include "runtime/content/Asset.h"
#include "runtime/content/FilePath.h"
#include "runtime/math/Matrix.h"

class DrawList;
class Texture;
struct DrawStyle;
struct SpriteLook;

// How a sprite fills a size that is not its own: stretched whole, with its borders kept, or repeated.
ENUM(SpriteFill, Stretched, Sliced, Tiled)

// A drawing of content/Sprites, or a part that was cut from one. Drawings have 20 pixels a unit and are drawn as sharp
// as the screen shows them. Sizes are known without a surface.
class Sprite : public Asset {
 public:
  FIELDS(Sprite, Asset)
  static constexpr float PixelsPerUnit = 20;
  Sprite();
  ~Sprite() override;

  Vector2 PixelSize() const;  // of the drawing
  Vector2 Place() const;      // of its pivot, in units from the origin of its drawing
  Vector2 Size() const;       // in units
  Rect Bounds() const;        // in units, around the pivot
  // Left, top, right and bottom: the pixels of the drawing that Sliced keeps.
  Vector4 Border() const;
  // Around what is drawn, in units from the pivot: the shape for colliders.
  const std::vector<std::vector<Vector2>>& Outline() const;

  // The same part in another look of its drawing; nothing when it doesn't exist at that upgrade.
  Ref<Sprite> InLook(SpriteLook look);

  // The drawing broken along jagged, inked cracks. Each piece turns about its own middle, and belongs at its place, in
  // units from this one's pivot. Those that would show next to nothing are left out.
  struct Shard {
    Ref<Sprite> sprite;
    Vector2 place;
  };
  const std::vector<Shard>& Shards(int columns, int rows) const;
  void PrepareShards(int columns, int rows) const;  // beside the game, for it takes its time

  // For whoever draws it in an own way: a texture that is sharp at so many screen pixels for each of the drawing's, and
  // the part of it that is Bounds(). Around that part there is a clear edge, unless the texture is to be repeated: then
  // the part is the whole.
  struct Picture {
    Texture* texture;
    Rect part;  // of the texture, 0 to 1, v upwards
  };
  Picture PictureFor(float sharpness, bool repeats = false) const;

  // Draws it over a rectangle of the space that "toWorld" leads from. "pixel" is the length of one pixel of the drawing
  // there; a canvas that counts in such pixels gives 1.
  void Draw(DrawList& list, DrawStyle style, const Matrix& toWorld, Rect place, const Color& color,
            SpriteFill fill = SpriteFill::Stretched, float pixel = 1 / PixelsPerUnit) const;

  // Its pictures, unless the last frames showed them.
  void ReleaseData() override;

 private:
  struct Data;
  struct Breaking;
  static Asset* Read(const std::filesystem::path& file, const std::string& part);
  static const bool known;
  std::unique_ptr<Data> data;
};

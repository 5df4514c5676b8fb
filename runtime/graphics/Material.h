#pragma once
#include "runtime/content/Asset.h"

class Sprite;

// A shader of content/Shaders and the values it is given. Shared by all that name it; Renderer::OwnMaterial makes a
// copy.
class Material : public Asset {
 public:
  struct Value {
    std::string name;
    Vector4 value;
    RECORD(name, value)
  };
  struct Picture {
    std::string name;
    Ref<Sprite> sprite;
    RECORD(name, sprite)
  };

  std::string shader = "Standard";
  std::vector<Value> values;
  std::vector<Picture> pictures;
  FIELDS(Material, Asset, shader, values, pictures)

  float Number(const std::string& name) const { return Vector(name).x; }
  void SetNumber(const std::string& name, float value) { SetVector(name, {value, 0, 0, 0}); }
  Vector4 Vector(const std::string& name) const;  // zeros when it is not set
  void SetVector(const std::string& name, Vector4 value);
  void SetPicture(const std::string& name, Ref<Sprite> sprite);

  // In shares of a texture that repeats: a tiled sprite's, a line's or a mesh's.
  static constexpr const char* TilingAndOffset = "_MainTex_ST";
  Vector2 TextureTiling() const;
  Vector2 TextureOffset() const;
  void SetTextureTiling(Vector2 tiling) { SetTilingAndOffset(tiling, TextureOffset()); }
  void SetTextureOffset(Vector2 offset) { SetTilingAndOffset(TextureTiling(), offset); }
  void SetTilingAndOffset(Vector2 tiling, Vector2 offset) {
    SetVector(TilingAndOffset, {tiling.x, tiling.y, offset.x, offset.y});
  }

  static Ref<Material> Make(const std::string& shader);
};

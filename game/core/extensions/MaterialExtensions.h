#pragma once
#include "runtime/graphics/renderers/Renderer.h"

// How one renderer's picture is repeated and shifted. Others that share its material stay as they are.
inline Vector2 GetMainTexTiling(Renderer& renderer) { return renderer.OwnMaterial().TextureTiling(); }
inline Vector2 GetMainTexOffset(Renderer& renderer) { return renderer.OwnMaterial().TextureOffset(); }
inline Vector4 GetMainTexTilingAndOffset(Renderer& renderer) {
  Vector2 tiling = GetMainTexTiling(renderer), offset = GetMainTexOffset(renderer);
  return {tiling.x, tiling.y, offset.x, offset.y};
}
inline void SetMainTexTiling(Renderer& renderer, Vector2 tiling) { renderer.OwnMaterial().SetTextureTiling(tiling); }
inline void SetMainTexOffset(Renderer& renderer, Vector2 offset) { renderer.OwnMaterial().SetTextureOffset(offset); }
inline void SetMainTexTilingAndOffset(Renderer& renderer, Vector4 both) {
  renderer.OwnMaterial().SetTilingAndOffset({both.x, both.y}, {both.z, both.w});
}

// The picture itself belongs to the renderer: a sprite's, a line's or a mesh's.
template <class Textured>
Ref<Sprite> GetMainTex(const Textured& renderer) {
  return renderer.sprite;
}
template <class Textured>
void SetMainTex(Textured& renderer, Ref<Sprite> texture) {
  renderer.sprite = texture;
}

#pragma once
#include "runtime/graphics/renderers/Renderer.h"

// How one renderer's picture is repeated and shifted. Others that share its material stay as they are.
inline Vector2 GetMainTexTiling(Renderer& renderer) { return renderer.OwnMaterial().TextureTiling(); }
inline Vector2 GetMainTexOffset(Renderer& renderer) { return renderer.OwnMaterial().TextureOffset(); }
inline void SetMainTexTiling(Renderer& renderer, Vector2 tiling) { renderer.OwnMaterial().SetTextureTiling(tiling); }
inline void SetMainTexOffset(Renderer& renderer, Vector2 offset) { renderer.OwnMaterial().SetTextureOffset(offset); }

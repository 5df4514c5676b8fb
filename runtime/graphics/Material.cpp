/*
 * Keeps a material's vectors and pictures in lists that are searched by name. Setting a known name
 * replaces its entry, so these setters add no name twice; reading an unknown vector gives a
 * default and adds nothing.
 */
#include "runtime/graphics/Material.h"

#include "runtime/graphics/Sprite.h"

namespace {
template <class List>
auto FindNamed(List& list, const std::string& name) {
  // Gives the list's end when the name is missing, so callers compare before they use it.
  return std::find_if(list.begin(), list.end(), [&](const auto& each) { return each.name == name; });
}
}  // namespace

Ref<Material> Material::Make(const std::string& shader) {
  auto* material = new Material();
  material->shader = shader;
  return material;
}

Vector4 Material::Vector(const std::string& name) const {
  auto found = FindNamed(values, name);
  return found == values.end() ? Vector4() : found->value;
}

void Material::SetVector(const std::string& name, Vector4 value) {
  auto found = FindNamed(values, name);
  if (found == values.end())
    values.push_back({name, value});
  else
    found->value = value;
}

void Material::SetPicture(const std::string& name, Ref<Sprite> sprite) {
  auto found = FindNamed(pictures, name);
  if (found == pictures.end())
    pictures.push_back({name, sprite});
  else
    found->sprite = sprite;
}

Vector2 Material::TextureTiling() const {
  auto found = FindNamed(values, TilingAndOffset);
  // Tiling and offset share one vector: x and y are the tiling, z and w the offset. Without an
  // entry, tiling is 1, which leaves the picture's size alone.
  return found == values.end() ? Vector2{1, 1} : Vector2{found->value.x, found->value.y};
}

Vector2 Material::TextureOffset() const {
  Vector4 both = Vector(TilingAndOffset);
  return {both.z, both.w};
}

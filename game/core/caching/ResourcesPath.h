#pragma once
#include "runtime/content/AssetName.h"
#include "runtime/content/Content.h"

template <class T>
Vocabulary& PathsOf() {
  static AssetPaths paths(TypeName<T>(), {""});
  return paths;
}

// Names a piece of content that is loaded only when it is asked for: "Units/Cannon", or "Items/Atlas*Sword" for the one
// of that name among all at a path. Templates are loaded as SceneObject. In content it is written ["Units/Cannon"].
template <class T>
class ResourcesPath {
 public:
  static constexpr char Separator = '*';

  ResourcesPath() = default;
  ResourcesPath(std::string path) : value(std::move(path)) {}
  ResourcesPath(const ResourcesPath&) = default;
  ResourcesPath& operator=(const ResourcesPath&) = default;
  virtual ~ResourcesPath() = default;
  RECORD(value)

  const std::string& Value() const { return value; }
  virtual Ref<T> LoadFromResources() const { return LoadFromResources(value); }
  static Ref<T> LoadFromResources(const std::string& path);

 private:
  NameIn<PathsOf<T>> value;
};

// Those between the stars that are not empty.
std::vector<std::string> ResourcesPathPieces(const std::string& path, char separator);

template <class T>
Ref<T> ResourcesPath<T>::LoadFromResources(const std::string& path) {
  std::vector<std::string> pieces = ResourcesPathPieces(path, Separator);
  if (pieces.size() < 2) return Content::Load<T>(path);
  for (const Ref<T>& asset : Content::LoadAll<T>(pieces[0]))
    if (asset->Name() == pieces[1]) return asset;
  return nullptr;
}

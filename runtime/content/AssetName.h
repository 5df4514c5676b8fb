#pragma once
#include <algorithm>

#include "runtime/object/Vocabulary.h"

// The paths of one class of assets, in one of some folders: "" for whole paths.
class AssetPaths : public Vocabulary {
 public:
  AssetPaths(std::string type, std::vector<std::string> folders);

  bool Has(std::string_view path) override;
  std::string Fault(std::string_view path) const override;

 private:
  std::string type;
  std::vector<std::string> folders;
};

template <size_t size>
struct FolderName {
  constexpr FolderName(const char (&name)[size]) { std::copy_n(name, size, text); }
  char text[size];
};
template <FolderName type, FolderName... folders>
Vocabulary& PathsIn() {
  static AssetPaths paths(type.text, {folders.text...});
  return paths;
}

// The path of what code loads only when it is needed. As a field it is read like any text, and the check of content
// finds one that leads nowhere:
//   TemplateIn<"Skills/"> skillPrefabPath;
template <FolderName... folders>
using TemplateIn = NameIn<PathsIn<"SceneObject", folders...>>;
using SpritePath = NameIn<PathsIn<"Sprite", "">>;

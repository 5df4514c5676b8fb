#include "runtime/content/AssetName.h"

#include "runtime/content/Content.h"

AssetPaths::AssetPaths(std::string type, std::vector<std::string> folders)
    : Vocabulary(type, [] { return std::vector<std::string>(); }), type(std::move(type)), folders(std::move(folders)) {}

// A drawing of several sprites is none itself, but may be meant as a whole.
bool AssetPaths::Has(std::string_view path) {
  return path.empty() || std::ranges::any_of(folders, [&](const std::string& folder) {
           std::string whole = folder + std::string(path);
           try {
             return Content::Find(Type::Named(type), whole) || !Content::PathsBelow(Type::Named(type), whole).empty();
           } catch (const std::exception&) {
             return true;  // it is there, and its own fault is told where it stands
           }
         });
}

std::string AssetPaths::Fault(std::string_view path) const {
  const std::string& folder = folders.front();
  std::string nearest = Content::NearestPath(Type::Named(type), folder + std::string(path));
  if (nearest.starts_with(folder)) nearest.erase(0, folder.size());
  return "there is no " + (type == "SceneObject" ? "template" : type) + " '" + std::string(path) + "'" +
         (folder.empty() ? "" : " in " + folder) + (nearest.empty() ? "" : "; did you mean '" + nearest + "'?");
}

#pragma once
#include "runtime/content/Content.h"

// A ZIP archive of content files. While it is mounted they are content like any other, below "Bundles/" and its name.
class Bundle {
 public:
  // Unpacks it into a folder, where the files get numbers: the archive has no say in any path. Throws what can't be
  // read.
  Bundle(const std::string& archive, const std::filesystem::path& folder);
  Bundle(const Bundle&) = delete;
  ~Bundle() { Unload(); }

  void Mount(const std::string& name);
  // What was loaded from it is forgotten.
  void Unload();
  bool IsLoaded() const { return !root.empty(); }

  // Names are paths within the archive, without the ending.
  bool Contains(const std::string& name) const;
  std::string PathOf(const std::string& name) const { return root + name; }
  template <class T>
  Ref<T> LoadAsset(const std::string& name) const {
    return IsLoaded() && !name.empty() ? Content::Load<T>(PathOf(name)) : nullptr;
  }

 private:
  std::map<std::string, std::string> files;  // on the disk, by their names in the archive
  std::string root;
};

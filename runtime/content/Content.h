#pragma once
#include "runtime/content/Asset.h"
#include "runtime/content/FilePath.h"
#include "runtime/object/SceneObject.h"

// A file of content that can't be understood: names the file, the place in it and the nearest right spelling.
struct ContentError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// All that is loaded, not compiled. Paths begin below content/, without the file's ending: "LevelData/0/Day1".
class Content {
 public:
  // The asset, or nothing when there is no such file. A file that can't be understood is logged, and counts as missing.
  // Pictures, sounds and templates have folders of their own, which the path may leave out: "Projectiles/Stone/0" is a
  // Sprite in Sprites/.
  template <class T>
  static Ref<T> Load(const std::string& path);
  // All at a path and below it, in the order of their names; numbers in names count as numbers.
  template <class T>
  static std::vector<Ref<T>> LoadAll(const std::string& path);

  // A template. It runs no callbacks; Copy makes what plays.
  static Ref<SceneObject> LoadTemplate(const std::string& path);
  // A copy of a record, for values that differ in play.
  template <class T>
  static Ref<T> CopyRecord(Ref<T> record);
  // An asset made by code, known under this path from now on.
  static void Adopt(Asset& asset, const std::string& path);
  static void ReleaseUnused();

  // How one kind of asset is read: its folder below content/, the endings of its files, and what makes it of such a
  // file. The part of a path behind the file's name is handed on: one drawing holds many sprites.
  struct Kind {
    const Type* type;
    std::string folder;
    std::vector<std::string> endings;
    Asset* (*read)(const std::filesystem::path& file, const std::string& part);
    // The parts that a file holds, when it holds several.
    std::vector<std::string> (*parts)(const std::filesystem::path& file) = nullptr;
  };
  static bool AddKind(Kind kind);

  // A file from elsewhere, known by a name with its ending: those of bundles. It lies in no kind's folder.
  static void Mount(const std::string& name, const std::filesystem::path& file);
  static void Unmount(const std::string& start);  // all whose names begin so, and what was loaded from them
  static std::filesystem::path FileOf(const std::string& kindFolder, const std::string& name);
  static std::string KnownEnding(const std::string& name);  // empty when no kind of content has it

  static const std::filesystem::path& Folder();
  static void SetFolder(const std::filesystem::path& folder);  // for tests
  static std::vector<SceneObject*> ReadScene(const std::string& name);
  // Reads every file, as a test; each message is one fault.
  static std::vector<std::string> CheckAll();

  // As Load, by a class known at run time. Throws ContentError.
  static Object* Find(const Type& type, const std::string& path);
  // What LoadAll would load.
  static std::vector<std::string> PathsBelow(const Type& type, const std::string& path);
  // The path that a template was loaded by; empty for any other object.
  static std::string PathOfTemplate(const SceneObject& object);
  // Of those that there are: what a wrong path may have meant.
  static std::string NearestPath(const Type& type, const std::string& path);

 private:
  static Object* FindLogged(const Type& type, const std::string& path);
  static Asset* CopyOf(Asset& record);
};

template <class T>
Ref<T> Content::Load(const std::string& path) {
  Object* found = FindLogged(T::StaticType(), path);
  return found ? Ref<T>(static_cast<T*>(T::StaticType().cast(found))) : nullptr;
}

template <class T>
std::vector<Ref<T>> Content::LoadAll(const std::string& path) {
  std::vector<Ref<T>> all;
  for (const std::string& below : PathsBelow(T::StaticType(), path))
    if (Ref<T> asset = Load<T>(below)) all.push_back(asset);
  return all;
}

template <class T>
Ref<T> Content::CopyRecord(Ref<T> record) {
  return static_cast<T*>(CopyOf(*record));
}

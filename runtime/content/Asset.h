#pragma once
#include "runtime/object/Type.h"

// Something that is loaded from content/ and shared: a drawing, a sound, a record of game data. The same path gives the
// same asset. A record is a class with FIELDS(LevelData, Asset, ...) and a JSON file that names its type.
class Asset : public Object {
 public:
  using Self = Asset;
  static const Type& StaticType();
  const Type& GetType() const override { return StaticType(); }
  template <class List>
  void OwnFields(List&) {}
  template <class List>
  static void EachOperation(List&) {}

  const std::string& Path() const { return path; }
  std::string Name() const { return path.substr(path.find_last_of('/') + 1); }
  // All fields are filled.
  virtual void OnLoaded() {}
  // What it can load again when it is next used may go: pictures, sound data.
  virtual void ReleaseData() {}

  template <class T>
  static constexpr uint32_t CallbacksOf() {
    return 0;
  }

 private:
  friend class Content;
  std::string path;
};

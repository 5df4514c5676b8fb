#pragma once
#include "game/data/records/SpriteSheet.h"

enum class AssetBundleType : int;

// Where the art of a record lies: in a bundle under its bare name, or packaged with the game below a folder.
struct RecordArt {
  bool isInBundle;
  AssetBundleType bundle;

  Ref<Sprite> Icon(const std::string& folder, const std::string& name) const;
  SpriteSheet Sheet(const std::string& folder, const std::string& name) const;
  // Destroyed sprites have a folder of their own, unless they are only another look of the whole ones.
  SpriteSheet DestroyedSheet(const std::string& wholeFolder, const std::string& wholeName, const std::string& folder,
                             const std::string& name) const {
    return Sheet(name == wholeName + "x" ? wholeFolder : folder, name);
  }
};

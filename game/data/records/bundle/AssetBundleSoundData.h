#pragma once
#include "runtime/audio/Sound.h"

// A sound's name and its variants.
struct OneSoundGroup {
  std::string name;
  std::vector<Ref<Sound>> clips;
  RECORD(name, clips)
};

// Least form: tells the sounds that a bundle brings; its groups can't import or copy.
class AssetBundleSoundData : public Asset {
 public:
  std::vector<OneSoundGroup> allImportedSounds;
  FIELDS(AssetBundleSoundData, Asset, allImportedSounds)

  int Length() const { return static_cast<int>(allImportedSounds.size()); }
  const std::string& GetSoundName(int index) const { return allImportedSounds.at(static_cast<size_t>(index)).name; }
  std::vector<Ref<Sound>> GetAllClips(int index) const {
    return allImportedSounds.at(static_cast<size_t>(index)).clips;
  }
};

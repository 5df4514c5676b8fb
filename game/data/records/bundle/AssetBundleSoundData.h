/*
 * Keeps groups of sound variants in a list that callers walk by index, from 0 to Length() - 1.
 */
#pragma once
#include "runtime/audio/Sound.h"

// A sound's name and its variants.
struct OneSoundGroup {
  std::string name;
  std::vector<Ref<Sound>> clips;
  RECORD(name, clips)

  const std::string& SoundName() const { return name; }
  void Import(Ref<Sound> clip) { clips.push_back(clip); }
  void Import(const std::vector<Ref<Sound>>& more) { clips.insert(clips.end(), more.begin(), more.end()); }
  OneSoundGroup Copy() const { return *this; }
};

// The sounds that a bundle brings.
class AssetBundleSoundData : public Asset {
 public:
  std::vector<OneSoundGroup> allImportedSounds;
  FIELDS(AssetBundleSoundData, Asset, allImportedSounds)

  int Length() const { return static_cast<int>(allImportedSounds.size()); }
  // at() throws for an index out of range, a negative one too, as the cast makes it huge.
  const std::string& GetSoundName(int index) const { return allImportedSounds.at(static_cast<size_t>(index)).name; }
  // Copies the list, so a caller may change it without touching the group.
  std::vector<Ref<Sound>> GetAllClips(int index) const {
    return allImportedSounds.at(static_cast<size_t>(index)).clips;
  }
};

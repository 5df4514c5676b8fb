#pragma once
#include "runtime/audio/Sound.h"
#include "runtime/object/Ref.h"

enum class AssetBundleType : int;

// A sound's name and its variants, in the order of their files.
struct SoundData {
  std::string soundName;
  std::vector<Ref<Sound>> childsAudioClip;

  bool CheckName(const std::string& name) const { return soundName == name; }
  int GetSoundsCount() const { return static_cast<int>(childsAudioClip.size()); }
  // Both may give none.
  Ref<Sound> GetRandomChildSoundClip() const;
  Ref<Sound> GetTargetSoundClip(const std::string& target) const;
};

// The variant named target of the first such sound in a table; without a target one by chance.
Ref<Sound> FindSoundClip(const std::vector<SoundData>& table, const std::string& soundName, const std::string& target);

// The sounds that one content bundle has brought.
struct SoundDataBundleGroup {
  AssetBundleType referencedBundleType;
  std::vector<SoundData> bundleSounds;

  bool IsEqualType(AssetBundleType type) const { return referencedBundleType == type; }
  Ref<Sound> GetSound(const std::string& soundName, const std::string& target = "") const {
    return FindSoundClip(bundleSounds, soundName, target);
  }
};

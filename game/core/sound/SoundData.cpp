/*
 * Looks up a sound's clip by name in a table, then takes the variant asked for or a random one.
 */
#include "game/core/sound/SoundData.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/sound/SoundChance.h"

Ref<Sound> SoundData::GetRandomChildSoundClip() const {
  // An empty list has no element to draw, so it is caught first.
  return childsAudioClip.empty() ? nullptr : RandomElement(childsAudioClip, SoundChance());
}

Ref<Sound> SoundData::GetTargetSoundClip(const std::string& target) const {
  for (const Ref<Sound>& clip : childsAudioClip)
    if (clip && clip->Name() == target) return clip;
  return nullptr;
}

Ref<Sound> FindSoundClip(const std::vector<SoundData>& table, const std::string& soundName, const std::string& target) {
  for (const SoundData& sound : table)
    if (sound.CheckName(soundName))
      return target.empty() ? sound.GetRandomChildSoundClip() : sound.GetTargetSoundClip(target);
  return nullptr;
}

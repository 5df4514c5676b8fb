#pragma once
#include "game/core/pools/IPoolable.h"
#include "game/core/sound/SoundsManager.h"

// One sound that the sound manager plays. It tells the manager of its end.
class SoundSource : public Component, public IPoolable {
 public:
  Ref<AudioSource> Source;
  FIELDS(SoundSource, Component, Source)

  std::string SoundName;
  SoundChanel chanell = SoundChanel::Default;
  bool includedInLimit = false;

  void OnDisabled() override { SoundsManager::SoundDestroyed(SoundName, includedInLimit); }
};

#pragma once
#include "game/core/util/Singleton.h"

// Plays the game's sounds by name: SoundsManager::PlaySound("WoodHit", 1, 2). A name with several files plays one of them by chance.
class SoundsManager : public Singleton<SoundsManager> {
  FIELDS(SoundsManager, Singleton)

 public:
  // At most so many of one name at once; 0: no limit.
  static void PlaySound(const std::string& name, float volume = 1, int maxAmountOnScene = 0, float pitch = 1);
  // Goes on until it is stopped, and is never doubled for one object.
  static void PlayLoop(const std::string& name, int objectId, float volume = 1);
  static void StopSound(const std::string& name, int objectId);
};

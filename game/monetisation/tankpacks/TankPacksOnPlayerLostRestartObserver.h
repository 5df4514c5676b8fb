#pragma once
#include <array>
#include <vector>

#include "runtime/object/Ref.h"

class Hashtable;

namespace Logic::IAP::TankPacks {

class TankPackData;

// Notices that a level begins again straight after its boss has killed the player.
class TankPacksOnPlayerLostRestartObserver {
 public:
  using Packs = std::vector<Ref<TankPackData>>;

  void Initialize();
  void Dispose();
  Packs AvailableToPropose(Packs packs) const;

 private:
  enum class Flag { KilledByBoss, ReloadRequest };

  void LevelInitialization(const Hashtable&);
  void KilledByBoss(const Hashtable&) { Set(Flag::KilledByBoss); }
  void RestartLevel(const Hashtable&) { Set(Flag::ReloadRequest); }
  void SceneLoadingRequested(const std::string& scene);
  void Set(Flag flag) { flags[static_cast<size_t>(flag)] = true; }
  void ResetFlags() { flags = {}; }

  int currentLevel = 0;  // from 1
  bool canPropose = false;
  std::array<bool, 2> flags{};
};

}  // namespace Logic::IAP::TankPacks

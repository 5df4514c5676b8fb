#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/SpriteSheet.h"

class MapIslandData;
class PassiveLightingData;
class SpotlightTowerData;
class TowerSpecialWeaponData;
class WeaponData;
namespace Model {
class PlayerPetData;
}

// Least form: no bundle is ever loaded, and every query answers so.
class AssetBundleManager : public Singleton<AssetBundleManager> {
  FIELDS(AssetBundleManager, Singleton)

 public:
  static inline Event<> onPlayerBundleCheckingStarted, onPlayerBundleCheckingEnded;

  void CheckBundleRequirements() {}
  Routine PlayerBundleCheck() { co_return; }
  bool IsLevelLoaded(int /*levelNumber*/) const { return false; }
  bool IsBundleLoaded(AssetBundleType) const { return false; }

  Ref<Sprite> LoadSpriteByName(AssetBundleType, const std::string&) const { return nullptr; }
  SpriteSheet GetAllSpritesFromTexture(AssetBundleType, const std::string&) const { return {}; }

  bool IsWeaponLoaded(Ref<WeaponData>, int /*upgrade*/) const { return false; }
  bool IsTowerLoaded(const std::string& /*towerName*/, int /*upgrade*/) const { return false; }
  bool IsTowerSpecialWeaponLoaded(Ref<TowerSpecialWeaponData>, int /*upgrade*/) const { return false; }
  int GetLoadedEpisodesCount(Ref<MapIslandData>) const { return 0; }
  bool IsSpotlightLoaded(Ref<SpotlightTowerData>, int /*upgrade*/) const { return false; }
  bool IsPassiveLightLoaded(Ref<PassiveLightingData>, int /*upgrade*/) const { return false; }
  bool IsPlayerPetLoaded(Ref<Model::PlayerPetData>, int /*upgrade*/) const { return false; }
};

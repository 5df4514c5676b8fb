#pragma once
#include "runtime/object/SceneObject.h"

class PlayerWeaponController;
enum class GameSeason : int;

namespace Logic::Towers {

class TowerPart;

// What the player's weapon stands on. It is built of blocks, and falls with the first critical one: then the weapon is
// lost too.
class Tower : public Component {
 public:
  std::vector<Ref<TowerPart>> partsTower;  // all below it, unless content names them
  Ref<Transform> shieldPosition, shieldGeneratorPosition;
  FIELDS(Tower, Component, partsTower, shieldPosition, shieldGeneratorPosition)

  virtual void InitializeTower(PlayerWeaponController& playerWeapon, bool isRespawn);
  // The full damage within the effective radius, and ever less beyond it.
  void RadiusDamage(Vector2 point, float maxDamage, float effectiveRadius, float maxDistance, bool isPenetrateShield);
  void DestroyAllParts();
  // Least form: it has no shield skill, parapet or preview yet.
  bool CheckShieldActive() const { return false; }
  void SetParapetBySeason(GameSeason /*season*/) {}
  void PreviewTowerUpgrade(int /*upgrade*/) {}
  void RevertTowerPreview() {}
  void CancelWeaponPreview() {}
  void CancelSpecialWeaponPreview() {}
  void RegisterSpotlight(Ref<SceneObject>) {}
  Ref<Transform> lampPosition, spotlightPos;
  bool HasShield() const { return false; }  // Least form: no skill gives it one yet.
  bool IsDestroyed() const { return isDestroyed; }

 private:
  Ref<PlayerWeaponController> playerWeapon;
  bool isDestroyed = false;
};

}  // namespace Logic::Towers

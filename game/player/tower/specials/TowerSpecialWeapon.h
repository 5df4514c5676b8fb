#pragma once
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/time/Gradient.h"

class SpriteRenderer;
class SpriteSheet;
class TowerSpecialWeaponData;

namespace Logic::Towers {

class TowerSpecialControlBase;
class TowerSpecialWeaponController;

// Gives the moving pieces of a special weapon the look of its upgrade.
class TowerSpecialWeaponAnimationLoader : public Component {
 public:
  int animationStartIndex = 0;
  std::vector<Ref<SpriteRenderer>> renderersList;
  FIELDS(TowerSpecialWeaponAnimationLoader, Component, animationStartIndex, renderersList)

  void SetAnimationSprites(const SpriteSheet& sprites);
};

// The body of a special weapon. It works only while its slot is open, and its loss costs no stock.
class TowerSpecialWeapon : public TowerWeapon {
 public:
  Ref<TowerSpecialControlBase> weaponControl;
  Ref<TowerSpecialWeaponAnimationLoader> animationLoader;
  FIELDS(TowerSpecialWeapon, TowerWeapon, weaponControl, animationLoader)

  virtual void InitSpecialWeapon(TowerSpecialWeaponController& control, int slot, Tower& tower);
  virtual void InitBonusSpecialWeapon(TowerSpecialWeaponController& control, int slot, Tower& tower,
                                      Ref<TowerSpecialWeaponData> data, int upgrade);
  void StartShooting();
  void StopShooting();
  void WeaponHit(float hitForce, bool isPenetration, Ref<SceneObject> source) override;
  void WeaponDestroyed() override;
  void GameEnded(bool) override { IsActive = false; }

  int specialSlotIndex = 0;
  int WeaponUpgrade = 0;
  Ref<TowerSpecialWeaponData> WeaponData;

 private:
  void RepairedHandler(RapairedEventArgs);

  Ref<TowerSpecialWeaponController> controller;
  std::optional<float> ownHP;  // before any upgrade
};

// One with a lamp, whose colour tells how hurt it is.
class TowerSpecialWeaponWithIndicator : public TowerSpecialWeapon {
 public:
  Gradient healthColorGradient;
  Ref<SpriteRenderer> healthIndicator;
  FIELDS(TowerSpecialWeaponWithIndicator, TowerSpecialWeapon, healthColorGradient, healthIndicator)

  void InitBonusSpecialWeapon(TowerSpecialWeaponController& control, int slot, Tower& tower,
                              Ref<TowerSpecialWeaponData> data, int upgrade) override;
  void WeaponHit(float hitForce, bool isPenetration, Ref<SceneObject> source) override;

 private:
  void ShowHealth() override;
};

}  // namespace Logic::Towers

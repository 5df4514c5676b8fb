#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

ENUM(MixWeaponStatus, None = 0, Fly = 1, Ground = 2)

namespace Logic::Weapon {

// A unit that changes between flying and driving. Each form is a unit of its own on the same object, listed after this
// one; only the present one is enabled. A kind calls ChangeWeaponStatus, and then EnableActualControllerParts.
class MixWeaponGeneric : public SimpleWeaponGeneric {
 public:
  int partsScriptOrder = -1;  // see PartsInOrder
  std::vector<Ref<SimpleWeaponGeneric>> subControllers;
  MixWeaponStatus weaponStatus = MixWeaponStatus::None;
  FIELDS(MixWeaponGeneric, SimpleWeaponGeneric, partsScriptOrder, subControllers, weaponStatus)

  int actualSubControllerIndex = 0;

  // Each piece carries one WeaponPart for the whole and one for each form, always in the same order. These are the
  // parts below a unit that stand at one place of that order; all of them for -1.
  static std::vector<Ref<WeaponPart>> PartsInOrder(const WeaponGeneric& unit, int order);
  void FillWeaponParts() override { weaponParts = PartsInOrder(*this, partsScriptOrder); }
  void RefreshSubControllersParams();

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SetCatapultName(const std::string& name) override;
  void SetCatapultUpgrade(int level) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;

  virtual void ChangeWeaponStatus(MixWeaponStatus status);
  void EnableActualControllerParts();
  virtual void OnGroundWeapon_ArrivedToDestination() {}
  virtual void OnGroundWeapon_ProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {
  }

  int GetControllerIndexByType(MixWeaponStatus status) const;  // -1 when it has no such form
  Ref<SimpleWeaponGeneric> GetControllerByType(MixWeaponStatus status) const;
  int GetActualControllerIndex() const { return GetControllerIndexByType(weaponStatus); }
  template <class T>
  Ref<T> GetActualController() const {
    return dynamic_cast<T*>(GetControllerByType(weaponStatus).Get());
  }

 protected:
  bool isSpawned = false;

 private:
  void LogMissingForm() const;
};

}  // namespace Logic::Weapon

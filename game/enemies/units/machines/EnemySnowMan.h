#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

class Animator;
class AnimationController;
enum class CharacterAnimType : int;

namespace Logic::Weapon {

// A snowman that shoots without a crew, and dances or is blinded in its place. Whatever hits it hurts its body.
class EnemySnowMan : public SimpleWeaponGeneric {
 public:
  Ref<Animator> animatorController;
  Ref<WeaponPart> carrot;  // the first hit knocks it off
  Ref<WeaponPart> backpack;
  FIELDS(EnemySnowMan, SimpleWeaponGeneric, animatorController, carrot, backpack)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnHitPart(WeaponPart& part, float hitForce) override;
  void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) override;
  void WeaponDestroyed() override;

  // It works again when both have ended.
  void BeginDance();
  void StopDance();
  void BeginBlind();
  void StopBlind();

  bool IsDancing = false, IsBlinding = false;

 private:
  void FitCollidersToSprites();
  void LeaveWork(CharacterAnimType type, std::string_view state);
  void ReturnToWork();

  Ref<AnimationController> defaultAnimatorController;
};

}  // namespace Logic::Weapon

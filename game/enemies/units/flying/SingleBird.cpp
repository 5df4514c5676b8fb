/*
 * Gives the crewed flier a bird's body: a wing animation that starts fast and settles, a looping
 * sound, and riders held by joints. If the archer freezes, the whole bird freezes with him, the
 * joints let go and everything falls. Landing, lost health or a lost crew all lead to
 * WeaponDestroyed, which runs once in each life.
 */
#include "game/characters/CharacterPart.h"
#include "game/characters/aiming/Single_Archer.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/units/flying/CrewedFlier.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/FixedJoint.h"

namespace Logic::Weapon::Fly {

// A bird that carries an archer, who does all the shooting.
class SingleBird : public CrewedFlier {
 public:
  Ref<Character::Single_Archer> Archer;
  std::vector<Ref<Body>> holders;  // what its riders are fixed to
  FIELDS(SingleBird, CrewedFlier, Archer, holders)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  void OnCharacterFrozen() override;
  void CollisionWithGround() override { WeaponDestroyed(); }
  void WeaponDestroyed() override;

 protected:
  const char* FlyingSound() const override { return "EnemyBird_Fly"; }
  void Stall() override;

 private:
  Routine SpeedUpAnimation();

  Ref<Animator> animator;
};

void SingleBird::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                  ::WeaponController& controller) {
  animator = Get<Animator>();
  CrewedFlier::InitializeWeapon(projectileControl, controller);
}

void SingleBird::SpawnWeapon() {
  // Stall switches the animator off, so a bird that was frozen in its last life needs it back.
  animator->SetEnabled(true);
  CrewedFlier::SpawnWeapon();
  for (const Ref<Body>& holder : holders) holder->SetKind(BodyKind::Dynamic);
  for (const auto& limb : characters.front()->PartList()) FrozenLook::RemoveFrom(limb->object);
  SoundsManager::PlayLoop(FlyingSound(), object.Id(), {.volume = 0.5f});
}

void SingleBird::StartFlying(Vector3 flyPosition, float startFlyingOffsetX) {
  StartRoutine(SpeedUpAnimation());
  Archer->SetEnemyStupid(WeaponIsStupid());
  CrewedFlier::StartFlying(flyPosition, startFlyingOffsetX);
}

// Slows the wings from 3.5 to about 2.5. With a flyingSpeed of 5 the speed drops by 10 a second,
// which takes about 0.1 seconds. The last step may land a little below 2.5. A flyingSpeed of zero
// would keep this running until the bird is destroyed.
Routine SingleBird::SpeedUpAnimation() {
  constexpr float hurried = 3.5f, steady = 2.5f;
  animator->speed = hurried;
  while (animator->speed > steady && !isDestroyed) {
    animator->speed -= Time::frame * flyingSpeed * 2;
    co_await NextFrame();
  }
}

void SingleBird::OnCharacterFrozen() {
  flyOnGridController->OnWeaponFreezed();
  CrewedFlier::OnCharacterFrozen();
  // Does nothing if the bird is already frozen.
  FrozenAllPart();
}

void SingleBird::Stall() {
  for (const Ref<Body>& holder : holders) {
    holder->SetKind(BodyKind::Dynamic);
    // With the joint off, whatever it held is no longer tied to the holder.
    holder->Get<FixedJoint>()->SetEnabled(false);
  }
  animator->SetEnabled(false);
}

void SingleBird::WeaponDestroyed() {
  // CollisionWithGround comes here without a check of its own, so this line is what keeps a second
  // landing from breaking the bird twice.
  if (std::exchange(isDestroyed, true)) return;
  // Must come before BreakUp, which sets the debris going.
  if (isFrozen && debrises) debrises->SetFrozen();
  animator->SetEnabled(true);
  BreakUp();
  for (const Ref<WeaponPart>& part : weaponParts) part->CheckStuckedProjectiles();
}

}  // namespace Logic::Weapon::Fly

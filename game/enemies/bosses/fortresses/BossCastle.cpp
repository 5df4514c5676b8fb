/*
 * Runs a castle that rolls into place, raises its shield when it is first seen, and reacts to its
 * own shots and losses. A shot from the chained cannon animates its gunner and pushes the cannon
 * back. When a storey breaks, falling timber plays above the view and a copy of a crew member
 * drops from the same place as a loose body. The shield is looked up at the start and may be
 * absent, which the steps that set it up allow for. Destruction counts the kill once and stops the
 * boss music.
 */
#include "game/enemies/bosses/fortresses/BossCastle.h"
#include "game/level/LevelView.h"

#include "game/abilities/shields/EnemyUniversalShield.h"
#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/enemies/units/pieces/FixedJointAttached.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

// The match is by exact name, so a module renamed in the data would lose both the gunner's
// animation and the recoil.
static bool HangsOnChain(const UniversalWeaponBase& module) { return module.universalWeaponName == "CannonOnChain"; }

void BossCastle::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                  ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // The search includes inactive objects, since the shield may be switched off at this time.
  enemyShield = GetBelow<Shield::EnemyUniversalShield>(Inactive::Include);
  if (enemyShield) enemyShield->InitShield(controller);
}

void BossCastle::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  SetDestinationPosition(LevelView::ToWorld({0.87f, 0}).x);
}

void BossCastle::OnEnemyFirstShow() {
  GroundWeaponGeneric::OnEnemyFirstShow();
  if (enemyShield) enemyShield->EnableShield();
}

// Needs a shield. With a limit of 5 and 2 hits taken, 3 are left.
int BossCastle::ChargesLeft() const { return enemyShield->maxHitCount - enemyShield->CurrentHitCount(); }

void BossCastle::ShieldDefenceHitted(bool maxHit) {
  // A full hit is played as as many single reactions as the shield can take, five for a limit of
  // 5; an ordinary hit does nothing here.
  for (int hits = 0; maxHit && hits < enemyShield->maxHitCount; hits++) enemyShield->ShieldReact();
}

void BossCastle::OnProjectileSpawnedAtLauncher(UniversalWeaponBase& weaponBase,
                                               Ref<Projectile::BaseProjectile> projectile,
                                               ProjectileType projectileType) {
  GroundWeaponGeneric::OnProjectileSpawnedAtLauncher(weaponBase, projectile, projectileType);
  // Raised when the projectile appears in the launcher, and lowered by PlayCharacterAnimShoot a
  // second after the shot.
  if (HangsOnChain(weaponBase)) characterOnCannonWithChain->AnimatorController()->Set("IsShoot", true);
}

void BossCastle::OnProjectileShooted(UniversalWeaponBase& weaponBase, Ref<Projectile::BaseProjectile> projectile,
                                     ProjectileType projectileType) {
  GroundWeaponGeneric::OnProjectileShooted(weaponBase, projectile, projectileType);
  if (!HangsOnChain(weaponBase)) return;
  StartRoutine(PlayCharacterAnimShoot());
  // Positive x pushes the cannon to the right.
  for (const Ref<WeaponPart>& part : cannonWithChain) part->GetRigidbody()->ApplyForce({1500, 0});
}

Routine BossCastle::PlayCharacterAnimShoot() {
  co_await Seconds(1);
  // A forced animation that began during the wait is left to finish undisturbed.
  if (!characterOnCannonWithChain->IsPlayingForcedAnim())
    characterOnCannonWithChain->AnimatorController()->Set("IsShoot", false);
}

// The part that is breaking is still active here; those that broke earlier are not.
void BossCastle::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  auto isBreakingStorey = [](const Ref<WeaponPart>& part) {
    // Being active tells the part that breaks now from earlier losses, and the joint component
    // tells a storey from other parts.
    return part->object.IsActive() && part->IsDestroyed() && part->Get<FixedJointAttached>();
  };
  if (!MayWoodFall() || std::ranges::none_of(weaponParts, isBreakingStorey)) return;
  fallWoodParts->Play();
  DropStickman();
}

bool BossCastle::MayWoodFall() const {
  // The emitter must be at least a tenth of the view's height above its top edge, or the timber
  // would appear in plain sight. One that is still playing is not started again.
  return fallWoodParts && fallWoodParts->object.IsActive() && !fallWoodParts->IsPlaying() &&
         fallWoodParts->transform.Position().y >= Camera::Main()->ViewportToWorld({0, 1.1f}).y;
}

void BossCastle::DropStickman() {
  // The last crew member is only the model for the copy and stays at its post, so the crew list
  // must not be empty.
  Ref<SceneObject> lodger = Copy(weaponCharacters.back()->object, fallWoodParts->transform.Position(), {});
  Character::CharacterBase& character = *lodger->Get<Character::CharacterBase>();
  character.InitCharacter(*this);
  // A running animator would hold the limbs in its pose against the physics.
  lodger->Get<Animator>()->SetEnabled(false);
  character.IsNotDancingPlay = true;
  for (const Ref<Character::CharacterPart>& part : character.partList) {
    if (!part->GetRigidbody()) continue;
    part->GetRigidbody()->SetSimulated(true);
    if (Ref<Collider> shape = part->Get<Collider>()) shape->SetEnabled(true);
  }
  for (const Ref<Body>& body : lodger->GetAllBelow<Body>()) {
    body->SetKind(BodyKind::Dynamic);
    body->ApplyTorque(fallStickmanTorque);
    // Each body draws its own force, between 100 and 700 by default, and the minus turns it left,
    // so the limbs do not all move alike.
    body->ApplyForce({-Random::Shared().Range(fallStickmanLeftAngleMin, fallStickmanLeftAngleMax), 0});
  }
  if (auto disabler = lodger->Get<View::ObjectDisabler>()) disabler->EnableAndDestroy();
}

void BossCastle::WeaponDestroyed() {
  // A second call would count the kill again.
  if (isDestroyed) return;
  GroundWeaponGeneric::WeaponDestroyed();
  BossEnd::CountKill(*this, AchievementType::BossCastleKill);
  BossMusic::Stop();
}

}  // namespace Logic::Weapon

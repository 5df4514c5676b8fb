/*
 * Walks a giant between two ends of the screen while the catapult on his back loads, aims and
 * throws. The two run side by side: Moving picks places and sets the clip's "Speed" in the late
 * frame, and Aiming takes each recharged spoon one step further in the frame. They meet where
 * Moving starts the weapon's AI, once after a spawn. Obstacles reach him through the part
 * detectors and make him choose a place further back.
 */
#include "game/enemies/units/catapults/EnemyGiant.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon::Catapult {

// The share runs from 0 at the screen's left edge to 1 at its right.
static float ScreenX(float share) { return Camera::Main()->ViewportToWorld({share, 0}).x; }

void EnemyGiant::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                  ::WeaponController& controller) {
  EnemyCatapultBase::InitializeWeapon(projectileControl, controller);
  animCharacterMoving = charactter->Get<Animator>();
  bool isLeftHanded = Global::DataManager::instance->IsLeftHandControl();
  // Left-handed control shifts the beat to the right: 0.5 to 0.85 of the screen instead of 0.2 to
  // 0.5.
  minMovePos = ScreenX(isLeftHanded ? 0.5f : 0.2f);
  maxMovePos = ScreenX(isLeftHanded ? 0.85f : 0.5f);
  for (const auto& detector : partsDetector)
    if (detector) detector->AddBaseController(this);
}

void EnemyGiant::SpawnWeapon() {
  for (const auto& man : weaponCharacters) man->SetUpgradeState(CatapultName(), CatapultUpgrade());
  EnemyCatapultBase::SpawnWeapon();
  isMoveToFirstPos = isLegsHitDamage = isStartShoot = false;
  charactter->transform.SetPosition((transform.Parent() ? *transform.Parent() : transform).Position());
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetKind(BodyKind::Kinematic);
  SetSpoonsMass(10);
  // This comes after the loop over the parts, which would leave a spoon kinematic if it is one of
  // them.
  for (int i = 0; i < SpoonCount(); i++) SpoonBody(i)->SetKind(BodyKind::Dynamic);
  // Otherwise a leg hit from his last life could decide how he falls in this one.
  charactter->Get<Character::CharacterBase>()->HitCharacterPartName.clear();
  if (animCharacterMoving && animCharacterMoving->IsActive()) animCharacterMoving->Set("Speed", speedWalking);
}

float EnemyGiant::DrawPlace() const { return Lerp(minMovePos, maxMovePos, Random::Shared().Value()); }

void EnemyGiant::Moving() {
  if (!WeaponController() || !IsWeaponActive()) return;
  auto [nearEnd, farEnd] = std::minmax(minMovePos, maxMovePos);
  float x = charactter->transform.Position().x;
  // The ends turn him back only once he has reached his first place, so until then he can walk in
  // from beyond them.
  if (isMoveToFirstPos && x < nearEnd) MoveToPos(-speedWalking);
  if (isMoveToFirstPos && x > farEnd) MoveToPos(speedWalking);
  // The position is tested first, so the flag is set, and the AI started, at the first frame in
  // which he is inside the far end.
  if (x < farEnd && !std::exchange(isStartShoot, true)) StartWeaponAI();
  // When the lane before him moves up he is given another first place, which may lie behind him.
  bool hasPassedFirstPos = !isMoveToFirstPos && x < movePosition;
  // Within 1 unit counts as arrived. On the way to the first place, so does having passed it: with
  // the place at 10 and him at 8.5 he is 1.5 away, yet he goes on to draw the next.
  if (std::fabs(x - movePosition) >= 1 && !hasPassedFirstPos) return;
  isMoveToFirstPos = true;
  SetNextPosition(false);
}

void EnemyGiant::MoveToPos(float speed) {
  movePosition = ScreenX(0.7f);
  animCharacterMoving->Set("Speed", speed);
}

void EnemyGiant::SetNextPosition(bool isPositionBehind) {
  float old = std::exchange(movePosition, DrawPlace());
  // Behind him means a larger x. If the old place lies at the far end no draw can beat it, so the
  // loop gives up after 101 draws and keeps the last.
  for (int tries = 0; isPositionBehind && movePosition <= old && tries <= 100; tries++) movePosition = DrawPlace();
  animCharacterMoving->Set("Speed", movePosition < old ? speedWalking : -speedWalking);
}

void EnemyGiant::OnDetectChildTrigger2D(SceneObject& /*child*/, Collider& other) {
  if (!other.object.HasTag(Tags::ObstaclePart)) return;
  isMoveToFirstPos = true;
  SetNextPosition(true);
}

bool EnemyGiant::IsAnyPartForMoveFrozen() const {
  return charactter->Get<Character::CharacterBase>()->IsFrozen() ||
         std::ranges::any_of(weaponParts, [](const auto& part) { return part->IsFrozen(); });
}

void EnemyGiant::OnFrame() {
  if (MayWork() && !IsFrozen() && !IsAnyPartForMoveFrozen()) Aiming();
}

void EnemyGiant::Aiming() {
  for (int i = 0; i < SpoonCount(); i++) {
    if (!IsRecharged[i]) continue;
    if (!projectiles[i]) {
      LoadProjectileToCatapult(i);
    } else if (AiAimDistance[i] != noAim) {
      // Until the throw, the projectile is put back on its seat at each frame as the spoon sinks.
      projectiles[i]->transform.SetPosition(projectilePositions[i]->Position());
      DisableSpoonSpring(i);
      if (CheckSpoonRotation(i)) Shoot(i);
    } else {
      GetNextAIAimDistance(i);
      SetSpoonRotation(i);
      SetLeverRotation(-10, 0.9f);
      animCharacterMoving->Play("Aiming", 1);
    }
  }
}

// On a narrow screen all of his usual throws would pass over the tower.
int EnemyGiant::ShortestThrow(int spoonIndex) const {
  constexpr int usual = 8;
  Ref<Character::CharacterBase> player = FirstPlayerCharacter();
  float needed = player ? CalculateAimingAngleToHit(player->transform.Position(), spoonIndex) : usual;
  // The throw needed to hit the player lowers the usual minimum but never raises it: 11 gives 8,
  // and 5.6, if not under the minimum swipe, gives 5.
  return needed < GameMath::minAimingSwipeDistance ? usual : std::min(usual, static_cast<int>(needed));
}

void EnemyGiant::SetSpoonRotation(int spoonIndex) {
  // A stupid weapon keeps the distance it already has.
  if (!WeaponIsStupid())
    AiAimDistance[spoonIndex] = static_cast<float>(Random::Shared().Range(ShortestThrow(spoonIndex), 12));
  SpoonBody(spoonIndex)->ApplyTorque(-8000);
  // The mark lies 10 degrees past the spoon's maximum, and Aiming shoots when CheckSpoonRotation
  // finds the spoon sunk.
  angleToRotateSpoon[spoonIndex] = maxSpoonRotate[spoonIndex] + 10;
}

void EnemyGiant::SetLeverRotation(float rotationZ, float speedRotation) {
  RotateTo(lever, rotationZ, speedRotation).Ease(Ease::Linear);
}

void EnemyGiant::Shoot(int spoonIndex) {
  TellCrewOfThrow(spoonIndex);
  ThrowSeated(spoonIndex);
  EnemyCatapultBase::Shoot(spoonIndex);
}

// Struck in the legs, he falls on his face.
void EnemyGiant::CharacterKilled(Character::CharacterBase& character) {
  constexpr std::string_view legsNames[] = {"L_leg", "R_leg", "L_foot", "R_foot"};
  CatapultBase::CharacterKilled(character);
  // Once set, this holds until the next spawn, so later calls keep the fall on his face.
  if (std::ranges::count(legsNames, character.HitCharacterPartName) > 0) isLegsHitDamage = true;
  character.SetRagdollSettings(!isLegsHitDamage);
}

}  // namespace Logic::Weapon::Catapult

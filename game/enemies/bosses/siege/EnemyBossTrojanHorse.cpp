/*
 * Runs a boss that a character tows by a rope while it carries an explosive charge. Each spawn
 * sends it off, puts two anchors back in place and ties a fresh rope between them. From then on
 * the frame loop and the event overrides look for a reason to drop the rope or set off the charge.
 * Many events end in DisconnectRope, and the flag isRopeCharacterEscape lets just the first of
 * them act until the next spawn. InitializeWeapon has to run before the first spawn, because it
 * records where the anchors belong.
 */
#include "game/enemies/bosses/siege/EnemyBossTrojanHorse.h"

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/level/LevelView.h"
#include "game/level/objects/Explosive.h"
#include "game/level/props/lines/RopeLineRenderer.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void EnemyBossTrojanHorse::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                            ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
  // Each anchor is remembered with its present parent as well as its place: once released it is
  // moved by physics, and PartDestroyed may take the head's rope point off its parent.
  for (Ref<SceneObject> anchor : {startRopePos, endRopePos})
    anchorPlaces.CacheValue(anchor->transform.LocalPosition(),
                            [anchor, parent = anchor->transform.Parent()](Vector3 place) {
                              // Physics is switched off before the anchor is moved. The local
                              // place comes last because it is measured from the parent set just
                              // before it.
                              anchor->Get<Body>()->SetSimulated(false);
                              anchor->transform.SetParent(parent);
                              anchor->transform.SetLocalPosition(place);
                            });
}

void EnemyBossTrojanHorse::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  unitGroundMoving->ChangeMotorSpeed(-500);
  SetDestinationPosition(LevelView::ToWorld({0.8f, 0}).x);
  TieRope();
  explosive->ResetExplosion();
  for (const Ref<CollisionDetect>& detector : collisionDetectors) detector->ResetDetector();
  // While this flag is set DisconnectRope returns at once, so each appearance has to clear it.
  isRopeCharacterEscape = false;
}

// The anchors are restored first, since the rope effect is fetched at the start anchor's position.
// Both rope ends then become children of the anchors with no offset, so the rope follows them
// while towed and also when they fall.
void EnemyBossTrojanHorse::TieRope() {
  anchorPlaces.Restore();
  ropeObject =
      EffectManager::GetRopeEffect(EffectManager::EffectsType::RopeLineRenderer, startRopePos->transform.Position());
  ropeObject->transform.SetPosition({0, 0, -9});
  RopeLineRenderer& rope = *ropeObject->Get<RopeLineRenderer>();
  rope.lineWidth = widthRope;
  rope.Initialize();
  auto tie = [](Ref<Transform> end, Ref<SceneObject> anchor) {
    end->SetParent(anchor->transform);
    end->SetLocalPosition({});
  };
  tie(rope.EndPointProp(), endRopePos);
  tie(rope.StartPointProp(), startRopePos);
}

// Drops the rope once per appearance. With their bodies simulated, the anchors fall and take the
// rope's ends along, and the rope goes back to its pool only after a delay of 5.
void EnemyBossTrojanHorse::DisconnectRope() {
  if (std::exchange(isRopeCharacterEscape, true)) return;
  if (Ref<Animator> puller = ropeCharacter->AnimatorController(); puller && puller->HasState("Rotate"))
    puller->Play("Rotate");
  for (Ref<SceneObject> anchor : {startRopePos, endRopePos}) anchor->Get<Body>()->SetSimulated(true);
  ObjectPools::ReturnDelayed(ropeObject, 5);
}

void EnemyBossTrojanHorse::OnArrivedToDestination() {
  GroundWeaponGeneric::OnArrivedToDestination();
  DisconnectRope();
}

void EnemyBossTrojanHorse::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  if (isDestroyed) return;
  CheckTowerRam();
  RollOnIfDisarmed();
  if (IsAnyPartForMoveFrozen()) DisconnectRope();
  CheckDistanceToLastGroundDefence();
  CheckDistanceToTower();
}

void EnemyBossTrojanHorse::CheckTowerRam() {
  if (BossEnd::HasTouchedTower(collisionDetectors)) DetonateExplosive(true);
}

// Runs after CheckTowerRam, which may have set off the charge in the same frame, so isDestroyed is
// tested again. The IsMoving test keeps the order from being repeated every frame while the boss
// already rolls.
void EnemyBossTrojanHorse::RollOnIfDisarmed() {
  if (isDestroyed || !CheckAllWeaponsDestroyed() || unitGroundMoving->IsMoving()) return;
  float playersEdge = InfoGameplayController::instance->HorizontalExtendLeft();
  SetDestinationPosition(playersEdge);
  StartWeaponMoving(playersEdge, 1);
}

// Looks at the last entry of the list, not the nearest one. An empty list or an empty last entry
// leaves the rope tied.
void EnemyBossTrojanHorse::CheckDistanceToLastGroundDefence() {
  const auto& defences = InfoGameplayController::instance->groundDefences;
  if (!defences.empty() && defences.back()) LetGoNear(defences.back()->transform, 10);
}

void EnemyBossTrojanHorse::CheckDistanceToTower() {
  if (Ref<Transform> tower = InfoGameplayController::instance->towerPosition) LetGoNear(*tower, 20);
}

// Measured from the man on the rope, not from the horse, and without depth. With the tower's
// distance of 20, he holds on at exactly 20 and lets go at 19.9.
void EnemyBossTrojanHorse::LetGoNear(const Transform& danger, float distance) {
  if (Distance(Vector2(ropeCharacter->transform.Position()), Vector2(danger.Position())) < distance) DisconnectRope();
}

// Losing any other part to frost does not stop the drive. The rope is left to OnFrame, which drops
// it when it finds a moving part frozen.
void EnemyBossTrojanHorse::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  if (IsAnyPartForMoveFrozen()) ForceStopMoving();
}

void EnemyBossTrojanHorse::OnCharacterFrozen() {
  GroundWeaponGeneric::OnCharacterFrozen();
  ForceStopMoving();
}

void EnemyBossTrojanHorse::CharacterKilled(Character::CharacterBase& character) {
  GroundWeaponGeneric::CharacterKilled(character);
  // Compared by identity, so the death of another crew member leaves the rope tied.
  if (&character == ropeCharacter.Get()) DisconnectRope();
}

void EnemyBossTrojanHorse::PartDestroyed(bool isCritical) {
  // The rope point is taken off the head while the head is still active, before the base class
  // handles the loss, since a child goes inactive together with its parent. Later calls may find
  // the head still destroyed, but DisconnectRope ignores repeats.
  bool isHeadless = headPart && headPart->IsDestroyed();
  if (isHeadless && headPart->object.IsActive())
    if (Ref<Transform> knot = headPart->transform.Find("EndRopePoint")) knot->SetParent(nullptr);
  GroundWeaponGeneric::PartDestroyed(isCritical);
  if (isCritical) DetonateExplosive(true);
  if (isHeadless) DisconnectRope();
}

void EnemyBossTrojanHorse::DetonateExplosive(bool towerTouched) { BossEnd::Detonate(*this, *explosive, towerTouched); }

void EnemyBossTrojanHorse::WeaponDestroyed() {
  // A repeated call stops here once isDestroyed is set, so the kill is not counted twice.
  if (isDestroyed) return;
  GroundWeaponGeneric::WeaponDestroyed();
  DisconnectRope();
  BossEnd::CountKill(*this, AchievementType::BossTrojanHorseKill);
  BossMusic::Stop();
}

}  // namespace Logic::Weapon

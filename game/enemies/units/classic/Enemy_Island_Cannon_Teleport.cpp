/*
 * Moves a whole cannon unit to a new place between its shots. OnFrame loads, aims and fires; Shoot
 * then marks the unit as ready to go, and UseTeleport starts TeleportAtWork, which looks for a
 * free place and reserves it with a copy of the unit's capsule. TeleportItself sends the spark
 * ahead, Jump shrinks, moves and regrows the unit, and the charge is spent at the end.
 * TeleportRecharger refills the charge meanwhile. teleportAtWork, teleportFiller and
 * isTeleportation cover the search, the reservation and the flight, and OnFrame does nothing more
 * while one of them is set.
 */
#include "game/enemies/units/classic/Enemy_Island_Cannon_Teleport.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelView.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CapsuleCollider.h"

namespace Logic::Weapon::Ballista {

void Enemy_Island_Cannon_Teleport::SpawnWeapon() {
  Enemy_Island_Cannon::SpawnWeapon();
  // Clears a reservation left from an earlier life, so that the unit starts with a full charge and
  // no flight pending.
  ReleasePlace();
  TeleportRecharged();
  isCharacterVictoryAnimPlay = isReadyForTeleport = false;
}

void Enemy_Island_Cannon_Teleport::StartWeaponAI() {
  Enemy_Island_Cannon::StartWeaponAI();
  StartRoutine(TeleportRecharger());
}

void Enemy_Island_Cannon_Teleport::OnFrame() {
  if (Time::scale == 0 || !WeaponController() || WeaponController()->isImprisonedInBubble) return;
  // The exchange is reached only when the weapon is inactive but not destroyed, and it lets the
  // swap of the animator controller happen once per spawn.
  if (!IsWeaponActive() && !isDestroyed && !std::exchange(isCharacterVictoryAnimPlay, true))
    weaponCharacters.front()->AnimatorController()->controller = weaponCharacters.front()->OldAnimController();
  if (!canShoot || !MayWork() || teleportFiller || teleportAtWork || WeaponController()->isTeleportation) return;
  // After a shot the jump comes before the next loading. While the charge is missing UseTeleport
  // returns at once, and the next frame asks again.
  if (isReadyForTeleport) return UseTeleport();
  if (Time::game < canShootTime) return;
  if (!projectile) return LoadProjectileToCatapult();
  if (AngleToRotate == noAim) {
    GetNextAIAimDistance(false);
    return SetCharacterAnimationTime();
  }
  if (!CheckSpoonRotation()) return TurnLauncherBy(1);
  // The handle is kept so that TeleportItself can call off a shot that is still pending.
  if (!delayStarted) shootDelay = StartRoutine(ShootDelay());
}

void Enemy_Island_Cannon_Teleport::Shoot() {
  Enemy_Island_Cannon::Shoot();
  isReadyForTeleport = true;
}

Routine Enemy_Island_Cannon_Teleport::TeleportRecharger() {
  // The loop ends with the generator, but a charge already gained stays usable.
  while (!isDestroyed && !teleportGenerator->IsDestroyed()) {
    // Time counts only while the generator is unfrozen and the first operator is not dancing. With
    // a recharge time of 2, a freeze of 3 seconds makes the wait 5.
    if (!IsHeldUp() && !teleportRecharged) {
      currentTeleportRecharge += Time::frame;
      if (currentTeleportRecharge >= teleportRechargeTime) TeleportRecharged();
    }
    co_await NextFrame();
  }
}

void Enemy_Island_Cannon_Teleport::TeleportRecharged() {
  teleportRecharged = true;
  currentTeleportRecharge = 0;
  // An inactive object gets the final picture at once instead of the fade.
  if (object.IsActive())
    teleportIndicatorChange = StartRoutine(IndicatorChange());
  else
    ShowCharge(true);
  teleportAtWork = WeaponController()->isTeleportation = false;
}

void Enemy_Island_Cannon_Teleport::TeleportWeapon(Vector2 /*position*/) {
  if (isDestroyed) return;
  teleportRecharged = false;
  currentTeleportRecharge = 0;
  ShowCharge(false);
}

Routine Enemy_Island_Cannon_Teleport::IndicatorChange() {
  if (isDestroyed) co_return;
  for (const Ref<SceneObject>& indicator : teleportStates) indicator->SetActive(true);
  // The share grows by 2 per second, so the fade takes half a second. At 0.25 the charged sprite
  // has alpha 0.25 and the charging one 0.75.
  for (float share = 0; share < 1; share += 2 * Time::frame) {
    BlendIndicators(share, 1 - share);
    co_await NextFrame();
  }
  ShowCharge(true);
}

void Enemy_Island_Cannon_Teleport::ShowCharge(bool charged) {
  // Both sprites are made opaque again, since a fade leaves one of them nearly transparent. From
  // here on being active decides which one is seen.
  BlendIndicators(1, 1);
  teleportStates[0]->SetActive(charged);
  teleportStates[1]->SetActive(!charged);
}

void Enemy_Island_Cannon_Teleport::BlendIndicators(float charged, float charging) {
  teleportStates.at(0)->Get<SpriteRenderer>()->color.a = charged;
  teleportStates.at(1)->Get<SpriteRenderer>()->color.a = charging;
}

void Enemy_Island_Cannon_Teleport::UseTeleport() {
  if (!teleportRecharged || teleportAtWork || WeaponController()->isTeleportation) return;
  teleportAtWork = true;
  StartRoutine(TeleportAtWork());
}

Routine Enemy_Island_Cannon_Teleport::TeleportAtWork() {
  co_await Seconds(0.5f);
  if (WeaponController()->isTeleportation) co_return;
  std::optional<Vector2> place;
  // One draw per frame, at most 20, which spreads the physics queries over several frames.
  for (int tries = 0; tries < 20 && !place; tries++) {
    place = DrawPlace();
    co_await NextFrame();
  }
  // While the unit is held up, somebody else may move into the place, so it is checked again every
  // 0.05 seconds. A place lost here is not replaced by a new draw.
  while (IsHeldUp()) {
    co_await Seconds(0.05f);
    if (place && !IsFree(*place)) place.reset();
  }
  // Without a place the charge is kept, and the cannon goes on to its next shot from where it
  // stands.
  if (!place) {
    co_await Seconds(0.25f);
  } else if (!isDestroyed) {
    // The filler must exist before teleportAtWork is cleared below, or OnFrame could start a new
    // shot in between.
    Reserve(*place);
    StartRoutine(TeleportItself(*place));
  }
  teleportAtWork = isReadyForTeleport = false;
}

// Only a castle's level has places to offer.
std::optional<Vector2> Enemy_Island_Cannon_Teleport::DrawPlace() const {
  Ref<Global::LevelLogic> level = WeaponController()->CurrentLevelLogic;
  if (!level) return {};
  Vector2 place = level->GetSpawnPosition(EnemySpawnRegions::None);
  if (Distance(place, Vector2(WeaponController()->transform.Position())) < minTeleportDistance) return {};
  // Viewport height runs from 0 at the bottom to 1 at the top, so the upper twentieth of the view
  // and all above it are refused.
  if (!IsFree(place) || !LevelView::IsOverRoad(place) || Camera::Main()->WorldToViewport(place).y > 0.95f) return {};
  return place;
}

Ref<CapsuleCollider> Enemy_Island_Cannon_Teleport::Room() const { return WeaponController()->Get<CapsuleCollider>(); }

bool Enemy_Island_Cannon_Teleport::IsFree(Vector2 place) const {
  // The place is meant for the unit's origin, while the query needs the centre of the capsule,
  // hence the offset.
  return CheckSpawnPlace(place + Room()->Offset(), *Room());
}

bool Enemy_Island_Cannon_Teleport::CheckSpawnPlace(Vector2 point, const CapsuleCollider& capsule) const {
  auto isInTheWay = [this](const Ref<Collider>& other) {
    const SceneObject& thing = other->object;
    // The unit's own capsule does not count, so a place may overlap the present one.
    if (thing.HasTag(Tags::CheckingCapsule)) return &thing != &WeaponController()->object;
    if (thing.HasTag(Tags::CharacterPart)) {
      // The dead do not block a place, nor do parts without a character above them.
      auto man = other->GetAbove<Character::CharacterBase>();
      return man && !man->IsKilled();
    }
    return Projectile::HasAnyTag(thing, {Tags::Projectile, Tags::Platform, Tags::CatapultPart, Tags::ObstaclePart});
  };
  return std::ranges::none_of(Physics::OverlapCapsule(point, capsule.Size(), capsule.Lying()), isInTheWay);
}

void Enemy_Island_Cannon_Teleport::Reserve(Vector2 place) {
  CapsuleCollider& room = *Room();
  teleportFiller = SceneObject::Create("TeleportFiller");
  // Tag, layer and shape are copied from the unit's capsule, so that overlap queries meet the
  // filler as they would meet the unit itself.
  teleportFiller->SetTag(room.object.Tag());
  teleportFiller->SetLayer(room.object.Layer());
  teleportFiller->transform.SetPosition(place);
  CapsuleCollider& filler = teleportFiller->Add<CapsuleCollider>();
  filler.SetTrigger(room.IsTrigger());
  filler.SetSize(room.Size());
  filler.SetOffset(room.Offset());
  filler.SetLying(room.Lying());
}

void Enemy_Island_Cannon_Teleport::ReleasePlace() {
  // The exchange empties the field, so that the several endings of a jump may each call this
  // without destroying the filler twice.
  if (teleportFiller) Destroy(std::exchange(teleportFiller, nullptr));
  WeaponController()->isTeleportation = false;
}

// A spark flies ahead, so that the player sees where it will be.
Routine Enemy_Island_Cannon_Teleport::TeleportItself(Vector2 spawnPosition) {
  auto dances = [this] { return IsFirstOperatorDancing(); };
  WeaponController()->isTeleportation = true;
  co_await Seconds(teleportDelay);
  co_await While(dances);
  if (isDestroyed) co_return;

  // A shot still waiting for its delay must not go off during the flight.
  shootDelay.Stop();
  Vector2 here = WeaponController()->transform.Position(), lamp = teleportStates[0]->transform.Position();
  Ref<SceneObject> spark = EffectManager::GetEffect(EffectManager::EffectsType::Teleporter_aim, lamp, 3, false);
  spark->transform.SetAngle((here - spawnPosition).Angle());
  co_await Seconds(0.05f);
  co_await While(dances);
  if (isDestroyed) co_return;

  StopBlackHoleEffect();
  SoundsManager::PlaySound("EnemyCannon_Teleportation");
  // Projectiles below the unit in the hierarchy would shrink and jump with it, so they are
  // detached and go back to their pool first.
  for (const auto& stuck : WeaponController()->GetAllBelow<Projectile::BaseProjectile>()) {
    stuck->transform.SetParent(nullptr);
    stuck->ReturnToPool();
  }
  // The spark ends one unit from the new place, on the side where the lamp sits. With the unit at
  // (0,0), the lamp at (0,2) and the place at (5,3) it flies to (5,4).
  teleportTween = MoveTo(spark->transform, spawnPosition + (lamp - here).Normalized(), 0.5f)
                      .Owner(this)
                      .OnEnd([this, spawnPosition] { Jump(spawnPosition); });
  // Covers the flight of 0.5 seconds and the two scalings of 0.1 each, so the filler stays until
  // the unit has arrived.
  co_await Seconds(0.75f);
  ReleasePlace();
  TeleportWeapon(spawnPosition);
}

void Enemy_Island_Cannon_Teleport::StopBlackHoleEffect() {
  if (!isUnderBlackHoleEffect) return;
  for (const Ref<WeaponPart>& part : weaponParts) part->StopBlackHoleEffect();
  for (const auto& man : weaponCharacters) man->StopBlackHoleEffect();
}

void Enemy_Island_Cannon_Teleport::Jump(Vector2 place) {
  // The unit may have been destroyed or held up while the spark flew. It then stays where it is
  // and gives the place free.
  if (isDestroyed || IsHeldUp()) return ReleasePlace();
  Ref<Transform> whole = WeaponController()->transform;
  SetScaling(true);
  // The position changes while the unit is at a twentieth of its size, which hides the leap.
  teleportTween = Tween::Sequence()
                      .Append(ScaleTo(whole, 0.05f, 0.1f))
                      .Call([whole, place] { whole->SetPosition(place); })
                      .Append(ScaleTo(whole, 1, 0.1f))
                      .Owner(this)
                      .OnEnd([this] { SetScaling(false); });
}

// A hat, for one, takes no part in physics before the jump, and must not after it.
void Enemy_Island_Cannon_Teleport::SetScaling(bool scaling) {
  isScaling = IsInvulnerability = scaling;
  for (const auto& man : weaponCharacters) man->IsInvulnerability = scaling;
  if (scaling) {
    // Remembers just the bodies that simulate now. The same list is switched back on afterwards,
    // and one destroyed in between is skipped.
    restingBodies = WeaponController()->GetAllBelow<Body>();
    std::erase_if(restingBodies, [](const Ref<Body>& body) { return !body->Simulated(); });
  }
  for (const Ref<Body>& body : restingBodies)
    if (body) body->SetSimulated(!scaling);
}

// Wherever it is, it is left whole and of its own size.
void Enemy_Island_Cannon_Teleport::BreakOffJump() {
  teleportTween.Kill();
  // ReleasePlace goes through the controller, so it must not be reached without one.
  if (!WeaponController()) return;
  ReleasePlace();
  if (!isScaling) return;
  WeaponController()->transform.SetLocalScale({1, 1, 1});
  SetScaling(false);
}

void Enemy_Island_Cannon_Teleport::OnBubbleStateChanged(bool /*state*/) {
  StopRoutines();
  BreakOffJump();
}

void Enemy_Island_Cannon_Teleport::WeaponDestroyed() {
  // Comes first, so that the base class destroys a unit of full size, with its bodies simulated
  // and its invulnerability gone.
  BreakOffJump();
  Enemy_Island_Cannon::WeaponDestroyed();
  // A fade in progress does not look at isDestroyed again and would go on changing the alphas set
  // below.
  teleportIndicatorChange.Stop();
  BlendIndicators(1, 1);
}

void Enemy_Island_Cannon_Teleport::OnDisabled() {
  Enemy_Island_Cannon::OnDisabled();
  BreakOffJump();
}

}  // namespace Logic::Weapon::Ballista

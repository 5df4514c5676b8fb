/*
 * Takes hostile projectiles and debris out of play at the tower and releases them above the
 * enemies after a delay. Both kinds of contact end in Swallow, which hides the object, queues it
 * in onTheirWay and starts one Teleport. That routine takes the front entry, checks that it was
 * not reused, places spawnPosition and hands the object to the matching Drop. The spawn point and
 * the exit effect are detached on activation, so this skill has to destroy them itself.
 */
#include "game/abilities/shields/TowerPortalSkill.h"

#include "game/abilities/shields/ShieldEffects.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/debris/DebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/special/ChainPartProjectile.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/projectiles/cores/ChainShotProjectile.h"
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"
#include "game/projectiles/shots/FireStream.h"
#include "runtime/math/Random.h"

namespace Logic::Skills {

namespace {
// These go on as if there were no portal: shots launched by Player1, stuck ones, parts of a chain,
// and the kinds and penetrating shots listed here.
bool PassesPortal(Projectile::BaseProjectile& shot) {
  return shot.GetLaunchedSide() == GameSide::Player1 || shot.IsStuck ||
         shot.projectileType == ProjectileType::FrozenVortex || shot.Get<ChainPartProjectile>() ||
         shot.Get<Projectile::FireStream>() ||
         (shot.ContactsDetector && shot.ContactsDetector->damagesData->HasShieldPenetratingRuntime);
}

// The list must not be empty, since an element is picked without a check.
template <class Part>
Vector3 PlaceOfAny(const std::vector<Ref<Part>>& parts) {
  return parts[Random::Shared().Range(0, static_cast<int>(parts.size()))]->transform.Position();
}

std::optional<Vector3> PortalTargetOn(Weapon::WeaponGeneric& unit, InfoGameplayController& view) {
  if (!unit.weaponParts.empty()) {
    // Parts can lie outside the view, so random picks are tried until one is inside. After 100
    // misses the unit counts as having no target, and the caller goes on to the next enemy.
    for (int tries = 0; tries < 100; tries++) {
      Vector3 place = PlaceOfAny(unit.weaponParts);
      if (place.x > view.HorizontalExtendLeft() && place.x < view.HorizontalExtendRight() &&
          std::fabs(place.y) < view.VerticalExtend())
        return place;
    }
    return std::nullopt;
  }
  std::optional<Vector3> target;
  // Each stickman with parts overwrites the target, so the last one decides. These places are not
  // tested against the view, and the caller's clamp alone limits them sideways.
  if (Ref<ICharacterInWeapon> crew = unit.Get<ICharacterInWeapon>())
    for (const auto& stickman : crew->GetAllCharacters())
      if (!stickman->PartList().empty()) target = PlaceOfAny(stickman->PartList());
  return target;
}

// Above the view, over an enemy if there is one, and never over the tower.
Vector3 PortalDropPoint() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float left = view.HorizontalExtendLeft(), right = view.HorizontalExtendRight(), y = view.VerticalExtend() + 1;
  std::vector<Ref<EnemyWeaponController>> enemies = view.enemys;
  Shuffle(enemies);
  // The left limit keeps drops off the tower: with left at -20, a target at x = -10 is moved to
  // -5. A null enemy or one without a target is passed over.
  for (const Ref<EnemyWeaponController>& enemy : enemies)
    if (auto target = enemy ? PortalTargetOn(*enemy->weapon, view) : std::nullopt)
      return {std::min(std::max(target->x, left + 15), right), y, target->z};
  return {Random::Shared().Range(left + 20, right), y, 0};
}
}  // namespace

void TowerPortalSkill::ActivateSkill() {
  if (isActive) return;
  SoundsManager::PlaySound(activateSkillSound);
  // Both are detached before Raise, which sets this object's scale to zero and moves it under
  // another parent. As children they would shrink and move with it.
  spawnPosition->SetParent(nullptr);
  portalOutEffect->transform.SetParent(nullptr);
  spawnPosition->SetLocalScale({1, 1, 1});
  Raise();
  // Needs the position that Raise has just given the shield, as the exit is placed relative to it.
  OpenExit();
}

void TowerPortalSkill::OpenExit() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  Transform& exit = portalOutEffect->transform;
  float right = view.HorizontalExtendRight();
  // Read before the scale is zeroed below. The factor fits the exit to the view: a right edge at
  // 42.5 leaves the drawn size, and one at 51 makes it 1.2 times as large.
  Vector3 scale = exit.LocalScale() * (2 * right / 85);
  exit.SetPosition({transform.Position().x + 0.8f * right, view.VerticalExtend() - 1.2f, 0});
  exit.SetLocalScale({});
  ScaleTo(exit, scale, 0.2f).Ease(Ease::InQuint);
}

// What is still on its way would stay hidden for good, so it goes back to where it belongs.
void TowerPortalSkill::OnDestroyed() {
  for (const Swallowed& lost : onTheirWay) {
    if (!lost.IsStillOurs()) continue;
    if (auto projectile = lost.thing->Get<Projectile::BaseProjectile>()) projectile->ReturnToPool();
    if (auto piece = lost.thing->Get<DebrisParticle>()) piece->ForceDeactivate();
  }
  if (portalOutEffect) {
    ScaleTo(portalOutEffect->transform, 0, 0.2f).Ease(Ease::OutQuint);
    // The delay leaves the shrinking of 0.2 seconds time to finish.
    Destroy(portalOutEffect, 1.1f);
  }
  if (spawnPosition) Destroy(spawnPosition->object);
}

void TowerPortalSkill::OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) {
  if (PassesPortal(projectile)) return;
  projectile.SelectForTeleport(object);
  // The use id is kept so that a projectile that was pooled and launched anew in the meantime
  // isn't mistaken for this one.
  Swallow(projectile.object, projectile.UseId());
  if (auto chain = projectile.Get<Projectile::ChainShotProjectile>())
    for (const Ref<ChainPartProjectile>& link : chain->chainParts) link->ResetPart();
}

void TowerPortalSkill::Swallow(SceneObject& thing, int useId) {
  // Swallowing switches the object off, so a contact from another of its colliders ends here and
  // it is queued once.
  if (!thing.IsActive()) return;
  SoundsManager::PlaySound("PortalAbsorbProjectile");
  // A thing without a Body can't be dropped later, so it stays in play. Teleport relies on this
  // when it dereferences the Body of debris.
  if (!thing.Get<Body>()) return;
  thing.SetActive(false);
  EffectManager::PlayEffect(EffectManager::EffectsType::ShieldDestructionPortal, thing.transform.Position(), 1);
  onTheirWay.push_back({thing, useId});
  StartRoutine(Teleport());
}

// A pool may have taken a projectile back meanwhile.
bool TowerPortalSkill::Swallowed::IsStillOurs() const {
  if (!thing) return false;
  auto projectile = thing->Get<Projectile::BaseProjectile>();
  return !projectile || (projectile->UseId() == useId && !projectile->IsInPool());
}

Routine TowerPortalSkill::Teleport() {
  co_await Seconds(delayToTeleport);
  // There is one routine for each queued entry, so the queue holds at least one here. The entry is
  // removed before the check, because skipping a lost one without removing it would leave it to
  // the next routine.
  Swallowed next = onTheirWay.front();
  onTheirWay.pop_front();
  if (!next.IsStillOurs()) co_return;
  SceneObject& thing = *next.thing;
  SoundsManager::PlaySound("PortalShootProjectile");
  thing.SetActive(true);
  spawnPosition->SetPosition(PortalDropPoint());
  // Spawning the projectile anew may alter its scale, so the scale it had when swallowed is put
  // back after the drop.
  Vector3 scale = thing.transform.LocalScale();
  if (auto projectile = thing.Get<Projectile::BaseProjectile>())
    Drop(*projectile);
  else
    Drop(*thing.Get<Body>());
  thing.transform.SetLocalScale(scale);
}

void TowerPortalSkill::Drop(Projectile::BaseProjectile& projectile) {
  // From here on the shot belongs to Player1, the side that PassesPortal lets through.
  projectile.SpawnProjectileAtCatapult(GameSide::Player1, spawnPosition,
                                       std::fabs(projectile.transform.LocalScale().x));
  float factor = projectile.Get<Projectile::RocketProjectile>() ? -1 : 1;
  if (auto rocket = projectile.Get<Projectile::SelfDirectedRocketProjectile>()) {
    rocket->delayToFlyInPlayer = 999;
    rocket->transform.Turn(-180);
    rocket->FlyNoseFirst();
  }
  projectile.SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
  // The push grows with the mass, so heavy and light shots leave equally fast. For a pushForce of
  // 50 and a mass of 2, y is -100, and +100 for a rocket because of the factor.
  projectile.Shoot({0, -pushForce * projectile.GetBody()->Mass() * factor}, false);
}

void TowerPortalSkill::Drop(Body& debris) {
  debris.transform.SetPosition(spawnPosition->Position());
  debris.SetKind(BodyKind::Dynamic);
  // The old motion is cleared first, so the impulse alone sets the speed: pushForce times mass,
  // divided by the mass again, is 50 downwards.
  debris.SetVelocity({});
  debris.ApplyImpulse({0, -pushForce * debris.Mass()});
  if (Ref<View::ObjectDisabler> disabler = debris.Get<View::ObjectDisabler>()) {
    disabler->DisableClearing();
    disabler->EnableClearing(-1);
  }
}

}  // namespace Logic::Skills

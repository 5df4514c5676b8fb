/*
 * Draws hostile shots to a point inside a container, holds them there disabled, and later gives
 * them back. CatchProjectile decides, Grab stops a shot and draws the rays, Pull moves it, and
 * FinishPull counts it on arrival. From that count OnFrame derives the two flags that the owner
 * can read. ReleaseProjectile runs LetGo and then, after a pause, Arm. Since listed shots may have
 * gone back to their pool, these steps test IsSameFlight before they touch one.
 */
#include "game/enemies/units/machines/MagniteField.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/rays/LightningRayController.h"
#include "game/combat/special/ChainPartProjectile.h"
#include "game/core/Tags.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/cores/ChainShotProjectile.h"
#include "game/projectiles/energy/BundleOfEnergyProjectile.h"
#include "game/projectiles/saws/SawSimpleProjectile.h"
#include "game/projectiles/shots/FireStream.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace {
constexpr const char* magnetAlarm = "EnemyIslandWarMagnite_attention";
constexpr float magnetPullTime = 1;

// Fire streams and bundles that have already detonated can't be held, and shots of the AI's own
// side pass through.
bool IsMagnetic(Logic::Projectile::BaseProjectile& projectile) {
  auto* bundle = dynamic_cast<Logic::Projectile::BundleOfEnergyProjectile*>(&projectile);
  if (dynamic_cast<Logic::Projectile::FireStream*>(&projectile) || (bundle && bundle->IsDetonated())) return false;
  return projectile.Side() != GameSide::AI;
}

void ShowTeethOf(Logic::Projectile::BaseProjectile& projectile, bool state) {
  if (auto* saw = dynamic_cast<Logic::Projectile::SawSimpleProjectile*>(&projectile)) saw->SetTeethState(state);
}
}  // namespace

// A live reference is not enough: a shot that was pooled and fired again is the same object with
// another UseId.
bool MagniteField::Catch::IsSameFlight() const {
  return projectile && !projectile->IsInPool() && projectile->UseId() == use;
}

void MagniteField::OnTriggerStay(Collider& other) {
  if (other.object.HasTag(Tags::Projectile)) CatchProjectile(other);
}

void MagniteField::CatchProjectile(Collider& collider) {
  Ref<Shot> projectile = collider.Get<Shot>();
  if (!isCanCatchProjectile || isContainersMustBroke || !projectile) return;
  if (!IsMagnetic(*projectile) || collider.UsedByEffector()) return;
  SoundsManager::PlaySound("EnemyIslandWarMagnite_catch");
  Grab(*projectile);
  Pull(*projectile);
  // This counts shots caught, even those still on their way, while the flags in OnFrame count
  // arrivals. With 5 and 2 the seventh catch closes the field, and ResetData opens it again.
  if (std::ssize(projectiles) >= Capacity()) isCanCatchProjectile = false;
}

void MagniteField::Grab(Shot& projectile) {
  projectile.DeactivateAllLogic();
  for (const Ref<SceneObject>& point : electricPoints) {
    Ref<SceneObject> ray =
        EffectManager::GetEffect(EffectManager::EffectsType::LightningRay, transform.Position(), magnetPullTime, false);
    lightings.push_back(ray);
    ray->transform.SetParent(point->transform);
    if (auto lightning = ray->Get<LightningRayController>())
      lightning->SetSides(point->transform, projectile.transform, 0.2f);
  }
  ShowTeethOf(projectile, false);
  // The links of a chain have bodies of their own, which would drag the shot onward.
  if (auto* chain = dynamic_cast<Logic::Projectile::ChainShotProjectile*>(&projectile))
    for (const auto& link : chain->chainParts) link->rigidbody->SetVelocity({});
}

void MagniteField::Pull(Shot& projectile) {
  Catch caught{projectile, projectile.UseId(),
               MoveTo(projectile.transform, magniteFieldProjectilePos->Position(), magnetPullTime)};
  // The callbacks hold copies, as the list may grow or be emptied during the pull. Zeroing the
  // velocity keeps physics from working against the tween, and a shot in a new flight is let go.
  caught.pull.Owner(this)
      .OnUpdate(
          [caught] { caught.IsSameFlight() ? caught.projectile->GetBody()->SetVelocity({}) : caught.pull.Kill(); })
      .OnEnd([this, caught] { FinishPull(caught); });
  projectiles.push_back(caught);
}

void MagniteField::FinishPull(const Catch& caught) {
  lightings.clear();
  if (!caught.IsSameFlight()) return;
  currentValueProjectiles++;
  caught.projectile->ActivatePhysicCollider();
}

// By default the alarm starts at 5 arrivals and stops at 7. Both flags stay set until ResetData,
// so each sound call is made once.
void MagniteField::OnFrame() {
  if (!isContainersFull && currentValueProjectiles >= maxValueProjectilesContainers) {
    isContainersFull = true;
    SoundsManager::PlayLoop(magnetAlarm, object.Id(), {.maxAmountOnScene = 2});
  }
  if (!isContainersMustBroke && currentValueProjectiles >= Capacity()) {
    isContainersMustBroke = true;
    SoundsManager::StopSound(magnetAlarm, object.Id());
  }
}

void MagniteField::ActivateStateField(bool state) {
  if (Ref<Collider> reach = Get<Collider>()) reach->SetEnabled(state);
  if (state) return;
  for (const Ref<SceneObject>& ray : std::exchange(lightings, {}))
    if (ray && !ObjectPools::IsInPool(ray)) ObjectPools::Return(ray);
}

void MagniteField::ReleaseProjectile(float delay, Ref<WeaponPart> destroyPart, const Crew& characters) {
  StartRoutine(Release(delay, destroyPart, characters));
}

// The crew is taken by value because the routine outlives the call. With a delay of 2 the part is
// hit at 2 s, the crew dies and the shots wake at 2.2 s, and they may detonate at 3.2 s.
Routine MagniteField::Release(float delay, Ref<WeaponPart> destroyPart, Crew characters) {
  co_await Seconds(delay);
  destroyPart->PartHit(nullptr, 9999, false, false);
  co_await Seconds(0.2f);
  for (const auto& character : characters) character->CharacteKilled();
  LetGo();
  co_await Seconds(delayActivateProjectileEffect);
  Arm();
}

void MagniteField::LetGo() {
  for (const Catch& caught : projectiles)
    if (caught.IsSameFlight() && caught.projectile->IsInMagneticField) caught.projectile->ActivateAllLogic();
}

void MagniteField::Arm() {
  for (const Catch& caught : projectiles) {
    if (!caught.IsSameFlight()) continue;
    caught.projectile->IsCanDetonate = true;
    ShowTeethOf(*caught.projectile, true);
  }
}

void MagniteField::DeactivateAllProjectiles() {
  for (const Catch& caught : std::exchange(projectiles, {}))
    if (caught.IsSameFlight()) caught.projectile->ReturnToPool();
}

// Its unit may be gone before the release has ended; what it holds must not lie about dead for good.
void MagniteField::OnDisabled() {
  // Both steps run at once here, without the pause. ResetData must come last, as it empties the
  // list that they walk.
  LetGo();
  Arm();
  ResetData();
}

// This forgets the shots without returning them to their pool, which is the work of
// DeactivateAllProjectiles.
void MagniteField::ResetData() {
  SoundsManager::StopSound(magnetAlarm, object.Id());
  currentValueProjectiles = 0;
  isContainersFull = isContainersMustBroke = false;
  isCanCatchProjectile = true;
  lightings.clear();
  for (const Catch& caught : std::exchange(projectiles, {})) caught.pull.Kill();
}

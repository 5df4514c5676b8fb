/*
 * Holds small steps that different projectiles share: pushes, blasts, coming loose, facing, and
 * tests of what was met. The functions keep no state of their own and work on the objects passed
 * in. A blast is put together by its caller, which makes the shell harmless, lets it stand still,
 * and switches the push on itself.
 */
#include "game/projectiles/common/Habits.h"

#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelProjectileControll.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/SteelProjectile.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

Ref<PointEffector> FindPush(const Component& projectile) {
  // Looks among inactive children too, as the push may be switched off when the projectile enters
  // the pool.
  return projectile.GetBelow<PointEffector>(Inactive::Include);
}

Routine Pulse(Ref<PointEffector> push, float seconds) {
  // The caller goes on at once. The push stays on until the routine wakes up again.
  push->SetEnabled(true);
  co_await Seconds(seconds);
  push->SetEnabled(false);
}

void ScalePush(PointEffector& push, float factor) {
  push.force *= factor;
  // The random part is scaled along with the force, so the spread keeps its proportion to it.
  push.forceVariation *= factor;
}

void CountLaunch(const BaseProjectile& projectile, AchievementType type) {
  if (projectile.Side() == GameSide::Player1)
    Global::AchievementManager::Instance().AchievementProgress(type, AchievementRegion::AllGame, 1);
}

// A pool that has nothing at hand the first time may have it the next.
Ref<BaseProjectile> TakeCompanion(Ref<Global::LevelProjectileControll> pools) {
  if (!pools) return nullptr;
  Ref<BaseProjectile> companion = pools->GetAdditionalProjectileFromPlayerPool();
  return companion ? companion : pools->GetAdditionalProjectileFromPlayerPool();
}

void MakeHarmless(bool& isDetonated, PointEffector& push, Collider& blast) {
  isDetonated = false;
  push.SetEnabled(false);
  blast.SetEnabled(false);
}

void StandStill(BaseProjectile& projectile) {
  projectile.physicCollider->SetEnabled(false);
  // Stopped before it turns static, so that no old speed is left when a caller makes the body
  // dynamic again.
  projectile.GetBody()->Stop();
  projectile.GetBody()->SetKind(BodyKind::Static);
}

Vector2 WayInto(const SceneObject& target, Vector2 place) {
  std::vector<Vector2> ways;
  // Each collider gives the way to its own nearest point. With ways of (3, 4) and (1, 0), the
  // lengths are 5 and 1, and (1, 0) is returned.
  for (const Ref<Collider>& shape : target.GetAll<Collider>()) ways.push_back(shape->NearestPoint(place) - place);
  // An object without colliders also gives a zero vector, so callers can't tell that from a place
  // inside one.
  return ways.empty() ? Vector2() : std::ranges::min(ways, {}, &Vector2::Length);
}

void ComeLoose(BaseProjectile& projectile) {
  if (!projectile.object.IsActive()) projectile.ReturnToPool();
  projectile.IsStuck = false;
  projectile.transform.SetParent(nullptr);
  projectile.GetBody()->SetKind(BodyKind::Dynamic);
  // Empty locks free all movement and spin that being stuck may have held.
  projectile.GetBody()->SetLocks({});
}

// What lies on something only quivers, and would flicker between all directions. What a knock has set spinning would
// tremble, turned on and back in each step.
void FaceAlongFlight(Body& body, float further) {
  constexpr float slowestFlight = 5;
  // At a speed of 5 or less, both the angle and the spin stay as they are.
  if (body.Velocity().Length() <= slowestFlight) return;
  // A flight straight up has an angle of 90. With a further -90, the body is set to 0.
  body.transform.SetAngle(body.Velocity().Angle() + further);
  body.SetSpin(0);
}

bool IsBeyondTheSides(const Transform& transform) {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  float x = transform.Position().x;
  // Without level info nothing counts as beyond the sides, so a projectile isn't given up for lack
  // of limits.
  return info && (x > info->HorizontalExtendRight() || x < info->HorizontalExtendLeft());
}

bool HasAnyTag(const SceneObject& object, std::initializer_list<const char*> tags) {
  return std::ranges::any_of(tags, [&](const char* tag) { return object.HasTag(tag); });
}

bool IsOfSameSide(const BaseProjectile& projectile, const SceneObject& other) {
  // What is no projectile gives false, so a negated call is true for ground and walls as well as
  // for the other side.
  Ref<BaseProjectile> met = other.Get<BaseProjectile>();
  return met && met->Side() == projectile.Side();
}

bool IsHardLanding(const Contact& contact, const char* tag) {
  // A relative speed of exactly 3 is not yet hard.
  return contact.object && contact.object->HasTag(tag) && contact.relativeVelocity.Length() > 3;
}

void ChipIfWreckage(const SceneObject& met) {
  // The tag is tested first, so the component is looked up only on wreckage.
  if (!met.HasTag(Tags::DestroyedCatapultPart)) return;
  if (Ref<WeaponDebrisParticle> piece = met.Get<WeaponDebrisParticle>())
    piece->AttachedWoodDestroyParticle(piece->transform.Position());
}

bool ClinkIfSteel(const SceneObject& met) {
  if (!met.Get<SteelProjectile>()) return false;
  // With one sound at most in the scene, many balls that meet at once don't pile up their clinks.
  SoundsManager::PlaySound("ReactCannonballWithCannonball", {.maxAmountOnScene = 1});
  return true;
}

// The player's iron gets the smaller factor: 10 becomes 13.5, against 20 for the others.
float SteelFactor(const BaseProjectile& projectile) { return projectile.Side() == GameSide::Player1 ? 1.35f : 2.0f; }

}  // namespace Logic::Projectile

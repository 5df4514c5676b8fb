/*
 * Holds the steps by which arrow-like shots fly, stick, glance off and come loose, as free
 * functions over a BaseProjectile. A hit that holds goes through Stick, which fixes the arrow to
 * its target; BiteInto may then correct its depth, and FallWith ties its release to the holder's
 * end. The state lives in the arrow: followTrajectory says whether it still steers along its
 * flight, IsStuck whether it has settled. Delayed work passes through OnlyInThisFlight, because
 * arrows are pooled and used again.
 */
#include "game/projectiles/arrows/ArrowFlight.h"

#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/combat/damage/IDamagedEntity.h"
#include "game/combat/part/WeaponPartMaterial.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/progress/DataManager.h"
#include "game/level/bonuses/BonusAirShip.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace Logic::Projectile::ArrowFlight {

// Remembers the use number now and compares it when called, so a call meant for one shot does
// nothing to the next one made with the same object.
static std::function<void()> OnlyInThisFlight(BaseProjectile& arrow, std::function<void()> call) {
  return [arrow = Ref<BaseProjectile>(arrow), use = arrow.UseId(), call] {
    if (arrow->UseId() == use && !arrow->IsInPool()) call();
  };
}

void LaterInThisFlight(BaseProjectile& arrow, float seconds, std::function<void()> call) {
  CallAfter(seconds, Clock::Real, &arrow, OnlyInThisFlight(arrow, std::move(call)));
}

// The enemy's shots are all listed by the shot itself.
void JoinOwnSide(BaseProjectile& arrow) {
  if (arrow.Side() != GameSide::Player1) return;
  auto& flying = InfoGameplayController::instance->playerProjectiles;
  if (!std::ranges::count(flying, Ref<BaseProjectile>(arrow))) flying.push_back(arrow);
}

void JoinIfPlayersWeaponShootsArrows(BaseProjectile& arrow) {
  if (arrow.Side() != GameSide::Player1) return;
  int weapon = Global::DataManager::instance->GetSelectedCatapult();
  if (weapon == 1 || weapon == 3) JoinOwnSide(arrow);
}

void PointAlongFlight(BaseProjectile& arrow, float turned) {
  if (arrow.IsLaunched() && arrow.followTrajectory) FaceAlongFlight(*arrow.GetBody(), turned);
}

bool IsFlying(const BaseProjectile& arrow) {
  return arrow.IsLaunched() && arrow.GetBody()->Kind() != BodyKind::Static && !arrow.IsStuck;
}

bool IsScenery(const SceneObject& other) {
  return other.HasTag(::Tags::TowerPart) || other.HasTag(::Tags::ObstaclePart) || other.HasTag(::Tags::Ground) ||
         other.HasTag(::Tags::GroundDefence);
}

bool IsWoodenPet(const SceneObject& other) {
  Ref<PetPart> part = other.HasTag(::Tags::PlayerPetPart) ? other.Get<PetPart>() : nullptr;
  Ref<PetWeaponGeneric> pet = part ? part->weaponGeneric : nullptr;
  return pet && !pet->IsDestroyed && pet->PartMaterial == WeaponPartMaterial::Wood;
}

bool IsWholeAirShip(const SceneObject& other) {
  Ref<Logic::Additional::BonusAirShip> ship = other.Get<Logic::Additional::BonusAirShip>();
  return ship && !ship->IsDestroyed();
}

void Stick(BaseProjectile& arrow, Ref<Collider> tip, SceneObject& target, float moment) {
  // IsStuck is set late, and only if nothing has made the body dynamic again by then. Until then
  // IsFlying still holds, and StickmanProjectileArrow still gives its damage, which drops to 0
  // once stuck.
  LaterInThisFlight(arrow, moment, [&arrow] { arrow.IsStuck = arrow.GetBody()->Kind() != BodyKind::Dynamic; });
  arrow.followTrajectory = false;
  arrow.transform.SetParent(target.transform);
  arrow.GetBody()->Stop();
  arrow.GetBody()->SetKind(BodyKind::Kinematic);
  arrow.GetBody()->SetLocks({.rotation = true});
  // The solver has already bounced it off and whirled it about; it belongs where its flight would have taken it.
  arrow.transform.SetPosition(arrow.PreviousFixedUpdatePosition() + arrow.PreviousFixedUpdateVelocity() * Time::step);
  arrow.transform.SetAngle(arrow.PreviousFixedUpdateRotation());
  arrow.physicCollider->SetEnabled(false);
  if (tip) tip->SetEnabled(false);
  if (target.HasTag(::Tags::Ground)) TurnPointDown(arrow, tip ? *tip : *arrow.physicCollider);
}

void BiteInto(BaseProjectile& arrow, const Collider& tip, const SceneObject& target) {
  if (target.HasTag(::Tags::Ground)) return;
  Vector2 way = WayInto(target, tip.transform.ToWorld(tip.Offset()));
  float flownPast = arrow.PreviousFixedUpdateVelocity().Length() * Time::step;  // since it touched
  // At speed 20 and a step of 0.02 the arrow has flown 0.4 past; with a tip 0.2 wide, a way of 0.5
  // is closed, but one of 0.7 is left alone.
  if (way.Length() < tip.Bounds().Size().x + flownPast) arrow.transform.SetPosition(arrow.transform.Position() + way);
}

void TurnPointDown(BaseProjectile& arrow, const Collider& tip) {
  Vector2 point = tip.transform.ToWorld(tip.Offset()), nose = point - Vector2(arrow.transform.Position());
  float offCourse = DeltaAngle(nose.Angle(), arrow.PreviousFixedUpdateVelocity().Angle());
  // A nose that is level or points down, or lies within 20 degrees of the flight, needs no
  // turning.
  if (nose.y <= 0 || std::abs(offCourse) < 20) return;
  // Mirrors the nose about the horizontal: at 60 degrees it turns by -120 and ends at -60. Turning
  // the arrow moves its tip as well, so the next lines shift the arrow until the tip is back at
  // the same point.
  arrow.transform.SetAngle(arrow.transform.Angle() - 2 * nose.Angle());
  Vector2 moved = tip.transform.ToWorld(tip.Offset());
  arrow.transform.SetPosition(Vector2(arrow.transform.Position()) + point - moved);
}

void FallWith(BaseProjectile& arrow, IHasMaterial& holder) {
  // The guard matters here because the holder may break long after the arrow has gone back to the
  // pool.
  holder.OnDestroyedAction.Add(Ref<BaseProjectile>(arrow),
                               OnlyInThisFlight(arrow, [&arrow] { arrow.ProjectileUnstuck(); }));
}

void MeetMaterial(BaseProjectile& arrow, Collider& tip, Collider& other,
                  const std::function<void(SceneObject&)>& stick) {
  Ref<Body> holder = other.IsTrigger() ? nullptr : other.GetBody();
  Ref<IHasMaterial> thing = holder ? holder->Get<IHasMaterial>() : nullptr;
  if (!thing) return;
  if (thing->Material() == WeaponPartMaterial::Metal || thing->Material() == WeaponPartMaterial::Stone) {
    arrow.followTrajectory = false;
    // The tip goes off so that the arrow doesn't stick in the next thing it touches.
    tip.SetEnabled(false);
    arrow.relatedDisabler->EnableClearing(5);
  } else if (!arrow.IsStuck && other.IsActive()) {
    stick(holder->object);
    FallWith(arrow, *thing);
  }
}

bool TurnOver(BaseProjectile& arrow, const SceneObject& other) {
  Ref<BaseProjectile> shot = other.Get<BaseProjectile>();
  if (!shot || shot->Side() == arrow.Side()) return false;
  arrow.followTrajectory = false;
  arrow.ChangeLaunchedSide(shot->Side());
  return true;
}

void BounceBack(BaseProjectile& arrow, const SceneObject& other) {
  if (!TurnOver(arrow, other)) return;
  // Throws it back at three tenths of its speed: (10, -4) becomes (-3, 1.2).
  arrow.GetBody()->SetVelocity(arrow.GetBody()->Velocity() * -0.3f);
  arrow.physicCollider->SetEnabled(false);
}

// Off the spoon it goes back at a tenth of its speed. Otherwise it keeps its way, and the base
// damage method is called by its full name to pass over the arrow's own override, its result
// unused.
void Ricochet(BaseProjectile& arrow, Collider& tip, bool fromSpoon) {
  arrow.IsStuck = arrow.followTrajectory = false;
  tip.SetEnabled(false);
  if (fromSpoon)
    arrow.GetBody()->SetVelocity(arrow.GetBody()->Velocity() * -0.1f);
  else
    arrow.BaseProjectile::GetProjectileDefaultDamage();  // takes its speed anew
}

}  // namespace Logic::Projectile::ArrowFlight

/*
 * Runs the drill from its chains to the tower. After the release, the first touch of the ground
 * starts a tween along the path; the physics step then scales the tween's time by the curve of the
 * last speed point and by the generators left, while each frame stretches two masks to show the
 * tunnel behind the drill. The tween, the last speed point and the two stored scales are shared
 * between these steps, so HangUpBoer has to clear all of them before another run.
 */
#include "game/enemies/bosses/desert/EnemyBossSandFortress.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/level/objects/Explosive.h"
#include "game/level/paths/PhysicsPath.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon {

// Turns a world length into a local y scale, with 0.3 to spare. For a length of 1.7 under a parent
// scaled by 2 it gives (1.7 + 0.3) / 2 = 1. A smaller scale than the last is dropped, so a drill
// that turns back does not fill in its tunnel.
static void StretchTunnel(Transform& mask, float length, float& lastScale) {
  float scale = (length + 0.3f) / mask.Parent()->LocalScale().y;
  if (scale < lastScale) return;
  lastScale = scale;
  mask.SetLocalScale({mask.LocalScale().x, scale, 1});
}

void EnemyBossSandFortress::HangUpBoer() {
  // The old tween goes first, or it would keep moving the drill while it is being hung up.
  boerMovingTween.Kill();
  boerExplosive->ResetExplosion();
  boer->GetRigidbody()->SetKind(BodyKind::Kinematic);
  boer->GetRigidbody()->SetLocks({});
  boerHearJoint->motor.speed = 0;
  for (const Ref<Collider>& collider : boerHearJoint->GetAll<Collider>()) collider->SetEnabled(true);
  for (const Ref<SceneObject>& chain : boerChains) chain->SetActive(true);
  movingLastChangedParamsPoint = nullptr;
  // Goes with the zeroed masks below; a leftover scale would keep the next tunnel hidden until it
  // outgrew the former one.
  lastVerticalScale = lastHorizontalScale = 0;
  for (size_t i = 0; i < GroundPitsMask.size(); i++) {
    GroundPitsMask[i]->transform.SetParent(transform);
    GroundPitsMask[i]->transform.SetLocalPosition(pitPlaces[i]);
  }
  for (const Ref<SceneObject>& mask : {verticalBoerMask, horizontalBoerMask})
    mask->transform.SetLocalScale({mask->transform.LocalScale().x, 0, 1});
}

Routine EnemyBossSandFortress::ReleaseBoer() {
  co_await Seconds(delayToStartBoerMoving);
  // The wait leaves time for the drill to be shot off, so its state is checked again.
  if (boer->IsDestroyed()) co_return;
  chainExplosionParticle->Play();
  for (const Ref<SceneObject>& chain : boerChains) chain->SetActive(false);
  for (const Ref<ParticleSystem>& light : boerLights) light->Play();
  boer->GetRigidbody()->Stop();
  // With x and rotation locked, the body can move only up and down until it meets the ground.
  boer->GetRigidbody()->SetLocks({.x = true, .rotation = true});
  boer->transform.SetAngle(0);
  boerHingeJoint2D->SetEnabled(false);
}

// On its way to its place, unseen, it may brush the ground.
void EnemyBossSandFortress::OnDetectChildTrigger2D(SceneObject& child, Collider& other) {
  // A disabled hinge means that ReleaseBoer has run; before that, a touch counts for nothing.
  if (child.Name() == "boerPart" && other.object.HasTag(Tags::Ground) && !boerHingeJoint2D->Enabled())
    StartMovingBoer();
}

void EnemyBossSandFortress::StartMovingBoer() {
  // Several contacts may arrive, and a second start would throw the drill back to the beginning of
  // the path.
  if (boerMovingTween) return;
  boerPath->RecalculatePositions();
  boer->GetRigidbody()->SetKind(BodyKind::Kinematic);
  boer->GetRigidbody()->SetLocks({});
  boer->GetRigidbody()->Stop();
  boer->transform.SetAngle(0);
  // Only x snaps to the path; y stays, so the drill goes on from the height where it met the
  // ground.
  boer->transform.SetPosition({boerPath->startPoint->Position().x, boer->transform.Position().y, 0});
  // From here the tween alone moves the drill, and contacts with the ground must not hinder it.
  for (const Ref<Collider>& collider : boer->GetAllBelow<Collider>()) collider->SetEnabled(false);
  std::vector<Vector3> points;
  for (const auto& point : boerPath->Points) points.push_back(point->transform.Position());
  boerHearJoint->motor = {-200, 1000000};
  // The ease is linear so that the time scale set in OnPhysicsStep is the only thing that varies
  // the speed.
  boerMovingTween = MoveAlong(boer->transform, PathShape::Bezier, std::move(points), boerPath->Duration)
                        .Ease(Ease::Linear)
                        .FaceAlong(90)
                        .Owner(this)
                        .OnPoint([this](int waypoint) { OnBoerWaypoint(waypoint); })
                        .OnEnd([this] { OnBoerPathDestinationComplete(); });
}

void EnemyBossSandFortress::OnBoerWaypoint(int waypoint) {
  // The points come in threes with the waypoint first: waypoint 1 is entry 0, waypoint 2 entry 3,
  // waypoint 3 entry 6. Waypoint 0 is the start point, which is not in the list.
  Ref<Additional::PhysicsPathPoint> point =
      waypoint < 1 ? boerPath->startPoint->Get<Additional::PhysicsPathPoint>() : boerPath->Points.at(3 * waypoint - 3);
  // A point that changes nothing leaves the former curve in force.
  if (point->IsChangeParams && point->EndPoint) {
    movingLastChangedParamsPoint = point;
    movingDistanceBetweenPoints = Vector2(point->EndPoint->transform.Position() - point->transform.Position()).Length();
  }
  if (point->IsDisableAllDamageEffects)
    for (const Ref<WeaponPart>& part : weaponParts) part->DisableWeaponEffects();
}

// Without any generator it creeps on as with the last one.
float EnemyBossSandFortress::BoerSpeedFactor() const {
  // With four generators, none lost gives index 3, three lost gives 0, and all four lost gives -1,
  // which is raised to 0.
  return boerSpeedDependAmountGenerators.at(
      std::max(0, static_cast<int>(generators.size()) - 1 - amountDestroyedGenerators));
}

void EnemyBossSandFortress::OnPhysicsStep() {
  if (!boerMovingTween.IsPlaying()) return;
  float speed = 1;
  if (Ref<Additional::PhysicsPathPoint> from = movingLastChangedParamsPoint) {
    float way = Vector2(boer->transform.Position() - from->transform.Position()).Length();
    // The curve is read by the share of the straight distance to the end point: 3 units out of 12
    // reads it at 0.25. A curve value of 2 with a factor of 0.5 then gives time scale 1.
    speed = from->SpeedCurve.At(way / movingDistanceBetweenPoints) * BoerSpeedFactor();
  }
  boerMovingTween.TimeScale(speed);
}

void EnemyBossSandFortress::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  if (boer->IsDestroyed() || !boerMovingTween) return;
  SetVerticalBoerMaskSize();
  SetHorizontalBoerMaskSize();
}

void EnemyBossSandFortress::SetVerticalBoerMaskSize() {
  float depth = verticalBoerMask->transform.Position().y - boer->transform.Position().y;
  // The depth is negative while the drill is still above the shaft's top, and nothing is dug yet.
  if (depth >= 0) StretchTunnel(verticalBoerMask->transform, depth, lastVerticalScale);
}

void EnemyBossSandFortress::SetHorizontalBoerMaskSize() {
  float x = boer->transform.Position().x;
  if (x < verticalBoerMask->transform.Position().x - 0.5f)
    StretchTunnel(horizontalBoerMask->transform, horizontalBoerMask->transform.Position().x - x, lastHorizontalScale);
}

void EnemyBossSandFortress::OnBoerPathDestinationComplete() {
  boerExplosive->Explode(true, WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()), -1);
  boer->PartDestroyed(false);
}

}  // namespace Logic::Weapon

#include "game/enemies/units/ground/EnemyGroundBoer.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/math/Polyline.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/underground/Burrowing.h"
#include "game/level/LevelLogic.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

constexpr const char *burrowingSound = "EnemyGroundBoer_MovingUnderGround", *drillingSound = "DrillDig",
                     *rollingSound = "CatapultMoving";

void EnemyGroundBoer::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                       ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const Ref<WeaponPart>& part : weaponParts)
    if (auto feeler = part->Get<ChildToParentCollision>()) feeler->AddBaseController(this);
}

void EnemyGroundBoer::SpawnWeapon() {
  RaiseDust(true);
  transform.SetLocalPosition({});
  transform.SetLocalRotation({});
  GroundWeaponGeneric::SpawnWeapon();
  isUnderground = true;
  SetAllPartsToKinematic();
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendLeft() - 5);
  movingTween.Kill();
  movingTween = CallAfter(0.2f, Clock::Game, this, [this] { FollowRoute(); });
  isCharacterScared = false;
  SpinDrill(true);
  SoundsManager::PlayLoop(burrowingSound, object.Id());
}

std::vector<Vector3> EnemyGroundBoer::GetRoutePoints() const {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float ground = 3.5f - view.VerticalExtend(), deep = ground + yOffsetFromGround;
  return {{view.HorizontalExtendRight() + 5, deep, 0},
          {xOffsetFromCenterStartDigging, deep, 0},
          {xOffsetFromCenterEndDigging, ground, 0}};
}

void EnemyGroundBoer::FollowRoute() {
  constexpr float drawnFacingLeft = 180;
  std::vector<Vector3> route = GetRoutePoints();
  breakThrough = Path(PathShape::Smooth, transform.Position(), route).At(0.99f) + Vector3(2, 0);
  movingTween = MoveAlong(transform, PathShape::Smooth, route, PolylineLength(route) / undergroundSpeedMoving)
                    .FaceAlong(drawnFacingLeft)
                    .Owner(this)
                    .OnEnd([this] { Surface(); });
}

void EnemyGroundBoer::OnPhysicsStep() {
  if (!isUnderground || GetParticlesForActualSeason().empty()) return;
  cachedGroundParticles.front()->transform.SetPosition(
      {boerPart->transform.Position().x, 2 - InfoGameplayController::instance->VerticalExtend(), 0});
}

void EnemyGroundBoer::OnDetectChildCollision2D(SceneObject& child, const Contact&) {
  using Effect = EffectManager::EffectsType;
  if (&child != &boerPart->object || !isUnderground || !movingTween.IsPlaying()) return;
  InfoGameplayController& view = *InfoGameplayController::instance;
  // Its dive at the start crosses the ground too, beyond the view.
  if (transform.Position().y >= -view.VerticalExtend() || !CheckShowed()) return;
  EffectManager::PlayEffect(GetSeason() == GameSeason::Desert ? Effect::WormDirtOutDesert : Effect::WormDirtOut,
                            breakThrough, 4);
  movingTween.TimeScale(diggingSpeedMultiplier);
  SoundsManager::PlayLoop(drillingSound, object.Id());
}

void EnemyGroundBoer::Surface() {
  SoundsManager::StopSound(drillingSound, object.Id());
  isUnderground = false;
  SetAllPartsToDynamic();
  RaiseDust(false);
  StartShooting();
  SoundsManager::StopSound(burrowingSound, object.Id());
  RumbleIfFree();
}

void EnemyGroundBoer::SetAllPartsToKinematic() { Weapon::SetAllPartsToKinematic(*this); }

void EnemyGroundBoer::SetAllPartsToDynamic() {
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetKind(BodyKind::Dynamic);
}

void EnemyGroundBoer::StartWeaponMoving(float movePosition, float) {
  GroundWeaponGeneric::StartWeaponMoving(movePosition, 1);
  if (!isUnderground) RumbleIfFree();
}

void EnemyGroundBoer::PauseWeaponMoving() {
  GroundWeaponGeneric::PauseWeaponMoving();
  SoundsManager::StopSound(rollingSound, object.Id());
}

void EnemyGroundBoer::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  Character::CharacterBase& driver = *weaponCharacters.front();
  if (isCharacterScared || !wheelPart->IsDestroyed() || driver.IsPlayingForcedAnim()) return;
  isCharacterScared = true;
  if (driver.AnimatorController()->HasState("goScared")) driver.AnimatorController()->Play("goScared");
}

void EnemyGroundBoer::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  if (&part == boerPart.Get()) SpinDrill(false);
  if (IsAnyPartForMoveFrozen()) SoundsManager::StopSound(rollingSound, object.Id());
}

void EnemyGroundBoer::OnPartUnFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartUnFrozen(part);
  if (&part == boerPart.Get()) SpinDrill(true);
  RumbleIfFree();
}

void EnemyGroundBoer::OnCharacterUnFrozen() {
  GroundWeaponGeneric::OnCharacterUnFrozen();
  RumbleIfFree();
}

void EnemyGroundBoer::OnBubbleStateChanged(bool state) {
  GroundWeaponGeneric::OnBubbleStateChanged(state);
  if (object.IsActive()) StartRoutine(DelayStopBoer());
}

Routine EnemyGroundBoer::DelayStopBoer() {
  co_await Seconds(0.1f);
  SpinDrill(false);
}

void EnemyGroundBoer::WeaponDestroyed() {
  GroundWeaponGeneric::WeaponDestroyed();
  FallSilent();
}

// Taken back to its pool alive, it must not come up there.
void EnemyGroundBoer::OnDisabled() {
  GroundWeaponGeneric::OnDisabled();
  if (!object.IsActive()) FallSilent();
}

void EnemyGroundBoer::FallSilent() {
  movingTween.Kill();
  for (const Ref<ParticleSystem>& dust : cachedGroundParticles)
    if (dust) dust->emitting = false;
  for (const char* sound : {drillingSound, rollingSound, burrowingSound}) SoundsManager::StopSound(sound, object.Id());
}

void EnemyGroundBoer::RumbleIfFree() {
  if (object.IsActive() && !isDestroyed && !isGameEnded && !IsAnyPartForMoveFrozen())
    SoundsManager::PlayLoop(rollingSound, object.Id(), {.volume = 0.5f});
}

void EnemyGroundBoer::SpinDrill(bool on) { boerPart->Get<Animator>()->SetEnabled(on); }

void EnemyGroundBoer::RaiseDust(bool on) {
  for (const Ref<ParticleSystem>& dust : GetParticlesForActualSeason()) dust->emitting = on;
}

const EnemyGroundBoer::Dust& EnemyGroundBoer::GetParticlesForActualSeason() {
  if (cachedGroundParticles.empty() && InfoGameplayController::instance->levelLogic) {
    auto found = std::ranges::find(groundParticles, GetSeason(), &ParticlesBySeason::season);
    if (found != groundParticles.end()) cachedGroundParticles = found->particles;
  }
  return cachedGroundParticles;
}

GameSeason EnemyGroundBoer::GetSeason() {
  Ref<Global::LevelLogic> level = InfoGameplayController::instance->levelLogic;
  return level ? level->GetLevelSeason() : GameSeason::Spring;
}

}  // namespace Logic::Weapon

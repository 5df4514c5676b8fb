/*
 * Brings a drilling machine in along an underground route and then hands it over to ordinary
 * ground driving. SpawnWeapon makes the parts kinematic, and after a short wait FollowRoute tweens
 * the whole object along GetRoutePoints. Meanwhile OnPhysicsStep keeps the dust above the drill,
 * and the drill's contact with the ground slows the climb. At the end of the route Surface gives
 * the parts back to physics and starts the shooting. The flag isUnderground parts the two phases,
 * and movingTween holds the pending step, so killing it calls the approach off.
 */
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/math/Polyline.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/level/GameSeason.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/units/underground/Burrowing.h"
#include "game/level/LevelLogic.h"
#include "game/level/paths/IFollowTweenPathBase.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/level/props/ICollisionDetector.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

// The drilling machine. It comes below the ground, breaks through near the middle, and drives on at the tower.
class EnemyGroundBoer : public GroundWeaponGeneric,
                        public ICollisionDetector,
                        public Additional::IFollowTweenPathBase,
                        public IAnubisRetributionProtection {
 public:
  using Dust = std::vector<Ref<ParticleSystem>>;
  struct ParticlesBySeason {
    GameSeason season = GameSeason::Summer;
    Dust particles;
    RECORD(season, particles)
  };

  float yOffsetFromGround = -10;
  // World x, measured from 0: with these values it climbs while moving 5 units to the left.
  float xOffsetFromCenterStartDigging = -5, xOffsetFromCenterEndDigging = -10;  // where its climb begins and ends
  float undergroundSpeedMoving = 20;
  // Applied to the time scale of the route: at 0.5 the rest of it takes twice as long.
  float diggingSpeedMultiplier = 0.5f;
  Ref<WeaponPart> boerPart;  // the drill
  std::vector<ParticlesBySeason> groundParticles;
  Ref<WeaponPart> wheelPart;  // its loss scares the driver
  FIELDS(EnemyGroundBoer, GroundWeaponGeneric, yOffsetFromGround, xOffsetFromCenterStartDigging,
         xOffsetFromCenterEndDigging, undergroundSpeedMoving, diggingSpeedMultiplier, boerPart, groundParticles,
         wheelPart)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void PauseWeaponMoving() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterUnFrozen() override;
  // Clearing this lets OnFrame play the fright again after the dance, if the wheel is gone.
  void OnCharacterBeganDansing(Character::CharacterBase&) override { isCharacterScared = false; }
  void OnBubbleStateChanged(bool state) override;
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;

  Ref<SceneObject> GetContainer() override { return object; }
  void OnTweenPathCompleted() override { isUnderground = false; }
  bool IsProtectsFtomAnubisRetributionSkill() const override { return isUnderground; }

  const Dust& GetParticlesForActualSeason();
  static GameSeason GetSeason();
  std::vector<Vector3> GetRoutePoints() const;
  void SetAllPartsToKinematic();
  void SetAllPartsToDynamic();

  void OnFrame() override;
  void OnPhysicsStep() override;
  void OnDisabled() override;

 private:
  void FollowRoute();
  void Surface();
  void RaiseDust(bool on);
  void SpinDrill(bool on);
  void RumbleIfFree();
  void FallSilent();
  Routine DelayStopBoer();

  Dust cachedGroundParticles;
  bool isUnderground = false, isCharacterScared = false;
  Tween movingTween;  // the wait before the route, then the route
  Vector3 breakThrough;
};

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
  // The route moved this object itself, so a new life has to put it back.
  transform.SetLocalPosition({});
  transform.SetLocalRotation({});
  GroundWeaponGeneric::SpawnWeapon();
  isUnderground = true;
  // Kinematic bodies do not answer to gravity or blows, so the route alone moves the machine.
  // Surface undoes this.
  SetAllPartsToKinematic();
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendLeft() - 5);
  // A wait or route from the life before must not run on into this one.
  movingTween.Kill();
  movingTween = CallAfter(0.2f, Clock::Game, this, [this] { FollowRoute(); });
  isCharacterScared = false;
  SpinDrill(true);
  SoundsManager::PlayLoop(burrowingSound, object.Id());
}

std::vector<Vector3> EnemyGroundBoer::GetRoutePoints() const {
  InfoGameplayController& view = *InfoGameplayController::instance;
  // With a vertical extent of 20, the ground is at -16.5 and the deep stretch at -26.5. A right
  // edge at 40 then gives the points (45, -26.5), (-5, -26.5) and (-10, -16.5).
  float ground = 3.5f - view.VerticalExtend(), deep = ground + yOffsetFromGround;
  return {{view.HorizontalExtendRight() + 5, deep, 0},
          {xOffsetFromCenterStartDigging, deep, 0},
          {xOffsetFromCenterEndDigging, ground, 0}};
}

void EnemyGroundBoer::FollowRoute() {
  constexpr float drawnFacingLeft = 180;
  std::vector<Vector3> route = GetRoutePoints();
  // Taken just short of the path's end and moved 2 to the right; the height is then replaced by
  // the tower's.
  breakThrough = Path(PathShape::Smooth, transform.Position(), route).At(0.99f) + Vector3(2, 0);
  breakThrough.y = InfoGameplayController::instance->towerPosition->Position().y;  // the road's
  // The time comes from the straight lines between the route points: 50 and about 11.2 units at a
  // speed of 20 make some 3.1 seconds, before any slowing. The way from the present position to
  // the first point is not counted in.
  movingTween = MoveAlong(transform, PathShape::Smooth, route, PolylineLength(route) / undergroundSpeedMoving)
                    .FaceAlong(drawnFacingLeft)
                    .Owner(this)
                    .OnEnd([this] { Surface(); });
}

void EnemyGroundBoer::OnPhysicsStep() {
  // The call also fills the cache, so front() has something to return.
  if (!isUnderground || GetParticlesForActualSeason().empty()) return;
  // Just the first system is moved. It follows the drill in x, while its height stays 2 above
  // -VerticalExtend.
  cachedGroundParticles.front()->transform.SetPosition(
      {boerPart->transform.Position().x, 2 - InfoGameplayController::instance->VerticalExtend(), 0});
}

void EnemyGroundBoer::OnDetectChildCollision2D(SceneObject& child, const Contact&) {
  using Effect = EffectManager::EffectsType;
  // Other parts with feelers report here too, but the drill alone marks the breakthrough.
  if (&child != &boerPart->object || !isUnderground || !movingTween.IsPlaying()) return;
  InfoGameplayController& view = *InfoGameplayController::instance;
  // Its dive at the start crosses the ground too, beyond the view.
  if (transform.Position().y >= -view.VerticalExtend() || child.transform.Position().x > view.HorizontalExtendRight())
    return;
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

// The qualified name reaches the free function of the same name; unqualified, the call would find
// this member instead.
void EnemyGroundBoer::SetAllPartsToKinematic() { Weapon::SetAllPartsToKinematic(*this); }

void EnemyGroundBoer::SetAllPartsToDynamic() {
  for (const Ref<WeaponPart>& part : weaponParts) part->ResetRigidbody();
}

void EnemyGroundBoer::StartWeaponMoving(float movePosition, float) {
  // The multiplier passed in is dropped: the machine drives at 1.
  GroundWeaponGeneric::StartWeaponMoving(movePosition, 1);
  // Underground the burrowing loop plays, and Surface starts the rolling one.
  if (!isUnderground) RumbleIfFree();
}

void EnemyGroundBoer::PauseWeaponMoving() {
  GroundWeaponGeneric::PauseWeaponMoving();
  SoundsManager::StopSound(rollingSound, object.Id());
}

void EnemyGroundBoer::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  Character::CharacterBase& driver = *weaponCharacters.front();
  // A forced animation puts the fright off rather than cancelling it, as the flag is still clear
  // next frame.
  if (isCharacterScared || !wheelPart->IsDestroyed() || driver.IsPlayingForcedAnim()) return;
  isCharacterScared = true;
  if (driver.AnimatorController()->HasState("goScared")) driver.AnimatorController()->Play("goScared");
}

void EnemyGroundBoer::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  if (&part == boerPart.Get()) SpinDrill(false);
  // Frost on a part that has no share in moving leaves the rolling sound on.
  if (IsAnyPartForMoveFrozen()) SoundsManager::StopSound(rollingSound, object.Id());
}

void EnemyGroundBoer::OnPartUnFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartUnFrozen(part);
  if (&part == boerPart.Get()) SpinDrill(true);
  // Another part may still be frozen, which RumbleIfFree checks.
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
  // If just the component is switched off, the object is still active and the route goes on.
  if (!object.IsActive()) FallSilent();
}

void EnemyGroundBoer::FallSilent() {
  movingTween.Kill();
  // Reads the cache directly: GetParticlesForActualSeason may need
  // InfoGameplayController::instance, and this also runs when the object is switched off. An entry
  // may be gone as well.
  for (const Ref<ParticleSystem>& dust : cachedGroundParticles)
    if (dust) dust->emitting = false;
  // Loops are stopped by object id, so other machines go on being heard.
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
  // An empty cache is looked up again at each call, so a call made before the level logic exists
  // is made good by a later one. Once filled, it keeps its season.
  if (cachedGroundParticles.empty() && InfoGameplayController::instance->levelLogic) {
    auto found = std::ranges::find(groundParticles, GetSeason(), &ParticlesBySeason::season);
    if (found != groundParticles.end()) cachedGroundParticles = found->particles;
  }
  return cachedGroundParticles;
}

GameSeason EnemyGroundBoer::GetSeason() {
  Ref<Global::LevelLogic> level = InfoGameplayController::instance->levelLogic;
  // Spring stands in while there is no level logic.
  return level ? level->GetLevelSeason() : GameSeason::Spring;
}

}  // namespace Logic::Weapon

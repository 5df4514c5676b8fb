#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/waits/WaitForEvent.h"
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/weapon/PlayerTankWeapon.h"
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "game/player/launchers/IPlayerWeapon.h"
#include "game/player/launchers/SwivelLauncher.h"
#include "game/player/launchers/cannons/PlayerCannonBase.h"
#include "game/tutorials/TutorialAimTarget.h"
#include "game/tutorials/TutorialFlight.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "game/tutorials/scenarios/TutorialScenarioBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

class Body;
class DefaultTankMoverUserInputEvents;

namespace GameTutorial::Scenarios::TankModeTutorials {

// The first minute in the tank: shows the pedals, brings the tank before its first enemy, and shows how to hit him.
class TankModePlayModeScenario : public TutorialScenarioBase {
 public:
  Vector3 offset{-2, 2, 0};  // of the shown shot's start, from the tank's weapon
  FIELDS(TankModePlayModeScenario, TutorialScenarioBase, offset)

  std::string TutorialName() const override { return "TankMode_PlayMode"; }
  Tree::TutorialTree GetTutorialTree() override;
  void OnTutorialEnded() override;

  // How far a catapult must be drawn to hit the point, at most 12; -1 when it can't.
  float CalculateAimingAngleToHit(Vector3 point, Vector3 launch) const;

 private:
  static void LockPedals(bool locked);

  static Routine PointAtForwardPedal();
  Routine TeachAiming();
  bool FindTankAndTarget();
  bool IsAllThere() const { return tank && anchor && aimTarget && targetPart; }
  float WayToTarget() const { return targetPart->Position().x - anchor->Position().x; }
  void TakeTheWheel();
  void FreezeWeapon(bool frozen);
  void ShowGoodShot();
  void FollowTarget();
  void GiveUp(bool isWin);
  void LetGo();

  Vector3 CalculatePreferableTrajectory(Vector3 launch, Vector3 hitPoint) const;
  bool CheckVector(Vector2 vector) const;
  bool ComesDownOnTarget(Vector2 speed) const;
  void GenerateAim();
  void AimingTutorial(Vector2 shot, Vector2 launch);

  Ref<TutorialAimTarget> aimTarget;
  std::vector<Ref<SpriteRenderer>> catapultAim;
  Ref<Transform> aimHolder;
  Vector2 shootVector;
  Ref<Transform> targetPart;

  // What the lesson holds while it runs
  Ref<TankModeTankFacade> tank;
  Ref<Transform> anchor;
  Ref<IPlayerWeapon> playerWeapon;
  Ref<Body> weaponBody;
  std::shared_ptr<DefaultTankMoverUserInputEvents> instructor;
  bool isWeaponFrozen = false, hasEnabledAim = false;
};

namespace {

using Logic::Global::DataManager;
using Tree::CommonBase;

constexpr float takeOverDistance = 55, shootingDistance = 35;
constexpr float shortOfTarget = 2, beyondTarget = 4;  // where a good shot may come down
constexpr float targetHeight = 8;                     // with the ball that grazes it
constexpr int lessonDots = 9, hiddenLessonDots = 3;

// A catapult on a tank throws along this, whatever its power.
constexpr Vector2 throwOfCatapult{20 * 0.95f, 22.8f * 0.95f};

// A narrow screen has not woken any of them yet at the start line.
std::vector<Ref<EnemyWeaponController>> EnemiesAhead() {
  const auto& awake = InfoGameplayController::instance->enemys;
  return awake.empty() ? TankModeLevelLogic::Instance->RuntimeLevelInitializer->ManualEnemiesGenerator->Enemies : awake;
}

}  // namespace

Tree::TutorialTree TankModePlayModeScenario::GetTutorialTree() {
  Tree::HighlightItemWithDescription::Parameters pedals{
      .HighlightParameters = {.DisableRaycaster = true},
      .HintShowParameters = {.LinkToCamera = true,
                             .Offset = {DataManager::instance->IsLeftHandControl() ? 7.f : 5.f, 3.5f, 0},
                             .Scale = 0.8f,
                             .Text = LocalizationManager::GetTextByKey("TankModeTutor_PlayMode1")},
      .LinkHintToTarget = true};
  return Begin()
      .Sequence()
      .Action([] { WindowManager::HandleBackButton = false; })  // it only leads on from the hint
      .EventState(false)
      .Delay(1)
      .Action([] { LockPedals(true); })
      .EventState(true)
      .HighlightHint(pedals, {"TankMode_Control_Left", "TankMode_Control_Right"})
      .Analytic("TankMode_PlayMode_1")
      .Action([] { WindowManager::HandleBackButton = true; })
      .Routine(&PointAtForwardPedal)
      .Analytic("TankMode_PlayMode_2")
      .Routine([this] { return TeachAiming(); })
      .Analytic("TankMode_PlayMode_3")
      .End()
      .Get();
}

void TankModePlayModeScenario::OnTutorialEnded() {
  EventManager::gameEnded.Remove(this, &TankModePlayModeScenario::GiveUp);
  LetGo();
  LockPedals(false);
}

void TankModePlayModeScenario::LockPedals(bool locked) {
  EventManager::TriggerEvent(GameEventType::ON_TUTORIAL_CUSTOMEVENT, {{"DisableButton", locked}});
}

// Freed and listened to in one frame, or a press between the two would drive on unnoticed.
Routine TankModePlayModeScenario::PointAtForwardPedal() {
  LockPedals(false);
  return Tree::HighlightItemWithButton::Highlight({.UseDarkPanel = false,
                                                   .FingerOffset = {0, -1.5f, 0},
                                                   .FingerScale = 1.5f,
                                                   .LinkFingerToCamera = true,
                                                   .WaitForPointerDown = true},
                                                  {"TankMode_Control_Right"});
}

// Any kill ends the lesson, wherever it stands; so does the loss of the tank or of the target.
Routine TankModePlayModeScenario::TeachAiming() {
  Extensions::CustomYieldInstructions::WaitForEvent kill("EnemyKilled");
  auto goesOn = [&] { return !kill.IsOver() && IsAllThere(); };
  if (!FindTankAndTarget()) co_return;
  EventManager::gameEnded.Add(this, &TankModePlayModeScenario::GiveUp);

  co_await While([&] { return goesOn() && WayToTarget() > takeOverDistance; });
  if (!goesOn()) co_return;
  WindowManager::HandleBackButton = false;
  co_await CommonBase::ShowDarkPanel(0.5f, 0.01f);

  if (goesOn()) TakeTheWheel();
  co_await While([&] { return goesOn() && WayToTarget() > shootingDistance; });
  if (goesOn()) {
    instructor->SetMaxAccelerationPercentage(1);
    instructor->EmergencyStopMoving();
    FreezeWeapon(true);
    co_await RealSeconds(0.75f);
    FreezeWeapon(false);
  }
  if (!goesOn()) {
    LetGo();
    co_await CommonBase::HideDarkPanel(0.1f);
    co_return;
  }

  hasEnabledAim = playerWeapon && DataManager::instance->GetAimingSettings() != 1;
  if (hasEnabledAim) playerWeapon->EnableAimForTutorial();
  co_await RealSeconds(0.25f);
  co_await CommonBase::WaitForNoWindows();  // over a pause that a call has opened, the darkness would lock its buttons
  co_await CommonBase::ShowDarkPanel(0.5f, 0.45f);
  co_await CommonBase::WaitForNoWindows();
  if (goesOn()) {
    ShowGoodShot();
    CommonBase::Finger::FingerShowParameters pulling{
        .TargetPosition = anchor, .TargetScale = 1, .Offset = {10, 10, -30}};
    // Aiming begins on the half without the pedals.
    if (!DataManager::instance->IsTankModeLeftHandControl())
      pulling.Offset.x = 2 * (Camera::Main()->transform.Position().x - anchor->Position().x) - pulling.Offset.x;
    pulling.IsUpsideDown =
        DataManager::instance->IsInversionEnabled() && dynamic_cast<Logic::Weapon::SwivelLauncher*>(playerWeapon.Get());
    co_await CommonBase::ShowAimFinger(pulling);
  }

  // A target that has only lost its first part is still to be beaten.
  while (!kill.IsOver() && tank && aimTarget) {
    if (aimHolder && IsAllThere()) FollowTarget();
    co_await NextFrame();
  }
  LetGo();
  CommonBase::Finger::FingerHideParameters quickly{.Duration = 0.1f};
  co_await CommonBase::HideAimFinger(quickly);
  co_await CommonBase::HideDarkPanel(1);
}

bool TankModePlayModeScenario::FindTankAndTarget() {
  tank = TankModeLevelLogic::Instance ? TankModeLevelLogic::Instance->CurrentPlayerTank : nullptr;
  if (!tank) return false;
  Logic::Weapon::WeaponGeneric& weapon = *tank->WeaponController()->weapon;
  anchor = weapon.weaponParts.at(0)->transform;  // its root stays at the start line
  playerWeapon = dynamic_cast<IPlayerWeapon*>(&weapon);
  weaponBody = weapon.weaponParts.at(0)->GetRigidbody();
  aimTarget = tank->GetBelow<TutorialAimTarget>();

  targetPart = nullptr;
  float nearest = 9000;
  for (const Ref<EnemyWeaponController>& enemy : EnemiesAhead()) {
    if (!enemy || enemy->weapon->weaponParts.empty() || !enemy->weapon->weaponParts[0]) continue;
    float distance = Distance(Vector2(anchor->Position()), Vector2(enemy->weapon->transform.Position()));
    if (distance >= nearest) continue;
    nearest = distance;
    targetPart = enemy->weapon->weaponParts[0]->transform;
  }
  return IsAllThere();
}

void TankModePlayModeScenario::TakeTheWheel() {
  TankModeTankMoverController& drive = tank->Mover()->MoverController();
  instructor = drive.CombineCurrentInputsToNewInput();
  drive.AddInputController(instructor, TankModeTankMoverController::Tutorial);
  instructor->MoveRight();
  instructor->SetMaxAccelerationPercentage(0.1f);
}

// So that the sudden stop does not make the tank nod.
void TankModePlayModeScenario::FreezeWeapon(bool frozen) {
  if (std::exchange(isWeaponFrozen, frozen) == frozen || !weaponBody) return;
  BodyLocks locks = weaponBody->Locks();
  locks.rotation = frozen;
  weaponBody->SetLocks(locks);
}

void TankModePlayModeScenario::ShowGoodShot() {
  aimTarget->Checking = [this](Vector2 vector) { return CheckVector(vector); };
  GenerateAim();
  FollowTarget();
}

// A cart roams, and dots that stayed where they were would teach a miss.
void TankModePlayModeScenario::FollowTarget() {
  Vector3 launch = anchor->Position() + offset;
  if (CalculateAimingAngleToHit(targetPart->Position(), launch) < 0) return;
  shootVector = CalculatePreferableTrajectory(launch, targetPart->Position());
  AimingTutorial(shootVector, launch);
}

// The wreck of the tank stays, so the lesson would go on over the window of the loss. It comes again at the next try.
void TankModePlayModeScenario::GiveUp(bool isWin) {
  if (!isWin) TutorialSystemManager::Instance().ForceStopTutorial();
}

// Of whatever it holds by now.
void TankModePlayModeScenario::LetGo() {
  if (aimTarget) aimTarget->Checking = nullptr;
  if (aimHolder) Destroy(Ref(std::exchange(aimHolder, nullptr)->object));
  catapultAim.clear();
  if (std::exchange(hasEnabledAim, false) && playerWeapon) playerWeapon->DisableAimForTutorial();
  FreezeWeapon(false);
  WindowManager::HandleBackButton = true;
  if (tank && instructor) tank->Mover()->MoverController().RemoveInputController(instructor);
  instructor = nullptr;
}

float TankModePlayModeScenario::CalculateAimingAngleToHit(Vector3 point, Vector3 launch) const {
  constexpr float slope = throwOfCatapult.y / throwOfCatapult.x;
  constexpr float weakestThrow = 144.0621f, rangeOfThrows = 576.2484f, longestPull = 12;
  const TutorialFlight stone;

  float across = std::abs(point.x - launch.x), fall = across * slope - (point.y - launch.y);
  if (fall <= 0) return -1;
  float speed = std::sqrt(across * across * -Physics::gravity.y * stone.gravityScale / (2 * fall));
  float impulse = (Vector2{1, slope} * (speed * stone.mass)).Length();
  float pull = (impulse - weakestThrow) / rangeOfThrows * (longestPull - 1) + 1;
  return pull > longestPull ? -1 : pull;
}

Vector3 TankModePlayModeScenario::CalculatePreferableTrajectory(Vector3 launch, Vector3 hitPoint) const {
  Vector2 own = throwOfCatapult * GameMath::GetShootPower(CalculateAimingAngleToHit(hitPoint, launch));
  Ref<PlayerTankWeapon> carrier = aimTarget->TankWeapon();
  Vector2 ofTank = carrier ? carrier->Velocity() * 8 : Vector2{};
  return ofTank.x > 0 ? own + ofTank : own;
}

bool TankModePlayModeScenario::CheckVector(Vector2 vector) const {
  if (!IsAllThere() || !aimTarget->aimPosition) return true;
  if (auto* cannon = dynamic_cast<Logic::Weapon::Cannon::PlayerCannonBase*>(playerWeapon.Get()))
    return ComesDownOnTarget(vector / cannon->overridedMass);
  auto toHit = [this](float beyond) {
    Vector3 point = targetPart->Position() + Vector3{beyond, 0, 0};
    return CalculatePreferableTrajectory(aimTarget->aimPosition->Position(), point).x;
  };
  return toHit(-shortOfTarget) - 1 < vector.x && vector.x < toHit(beyondTarget);
}

// A barrel takes any angle, so its speed to the right alone says nothing. What flies flat would come down far behind,
// but hits the target's front.
bool TankModePlayModeScenario::ComesDownOnTarget(Vector2 speed) const {
  Vector2 way = targetPart->Position() - aimTarget->aimPosition->Position();
  float gravity = -Physics::gravity.y * TutorialFlight{}.gravityScale;
  auto missAt = [&](float height) {
    float squaredFall = speed.y * speed.y - 2 * gravity * (way.y + height);
    return squaredFall < 0 ? -INFINITY : speed.x * (speed.y + std::sqrt(squaredFall)) / gravity - way.x;
  };
  float miss = missAt(0);
  return -shortOfTarget < miss && (miss < beyondTarget || missAt(targetHeight) < 0);
}

void TankModePlayModeScenario::GenerateAim() {
  catapultAim.assign(lessonDots, nullptr);
  aimHolder = SceneObject::Create("TutorialAimHolder").transform;
  Ref<SceneObject> pattern = EffectManager::GetAimingPrefab();
  if (!pattern) return;
  for (Ref<SpriteRenderer>& dot : catapultAim) {
    dot = Copy(pattern, aimHolder)->Get<SpriteRenderer>();
    dot->object.SetActive(false);
    dot->sortingLayer = "UI";
    dot->order = 99;
  }
}

void TankModePlayModeScenario::AimingTutorial(Vector2 shot, Vector2 launch) {
  std::vector<Vector2> places = TutorialFlight{.impulse = shot, .spacing = 50}.Dots(launch, lessonDots);
  for (int i = hiddenLessonDots; i < lessonDots && catapultAim[i]; i++) {
    catapultAim[i]->object.SetActive(true);
    catapultAim[i]->transform.SetPosition(places[i]);
    catapultAim[i]->color.a = 0.7f;
  }
}

}  // namespace GameTutorial::Scenarios::TankModeTutorials

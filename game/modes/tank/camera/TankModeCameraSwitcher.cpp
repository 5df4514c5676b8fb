/*
 * Switches between two virtual cameras by giving the boss camera a higher or lower priority, and
 * reacts to game events to do so. A trigger raises the boss camera where the main one stands and
 * glides it to the level's boss point, where its height is frozen. The death of a boss or the
 * continuing of the level undoes all this, and the next trigger can then start it again. Apart
 * from that, each change of camera leads to a new measuring of the view once the blend is over.
 */
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/camera/LandscapePredictExtension.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/follow/CameraBrain.h"
#include "runtime/graphics/follow/VirtualCamera.h"
#include "runtime/input/Screen.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class Hashtable;

// Films the level with the camera that follows the tank, and a boss fight with one that shows the arena and holds
// still.
class TankModeCameraSwitcher : public Component {
 public:
  Ref<VirtualCamera> mainCamera, bossCamera;
  // In world units, across the full width of the screen.
  float bossBattleFieldWidth = 84.5f;
  float bossMovingCameraTime = 2;
  FIELDS(TankModeCameraSwitcher, Component, mainCamera, bossCamera, bossBattleFieldWidth, bossMovingCameraTime)

  void SetupBossCamera();
  void DisableBossCamera();

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override { SetupBossCamera(); }
  void OnDisabled() override;

 private:
  void OnPlayerSpawned(const Hashtable& message);
  void OnPrepareBossCamera(const Hashtable& message);
  void OnEnemyKilled(const Hashtable& message);
  void OnCameraActivated(Ref<VirtualCamera> next, Ref<VirtualCamera> before);
  Routine MeasureViewAfterBlend();
  void FreezeBossCamera(bool frozen);

  Ref<CameraBrain> brain;
  // Set from the first trigger until DisableBossCamera, so that further triggers in between do not
  // restart the glide.
  bool alreadyTriggered = false;
  // Kept so that DisableBossCamera can stop a glide that is still under way.
  Tween glide;
};

namespace {
// Goes from the level logic through its initializer to the spawned level, and gives null as soon
// as one of them is absent.
Ref<SceneObject> BossPointOfLevel() {
  Ref<TankModeLevelLogic> logic = TankModeLevelLogic::Instance;
  Ref<TankModeRuntimeLevel> level =
      logic && logic->RuntimeLevelInitializer ? logic->RuntimeLevelInitializer->SpawnedLevel : nullptr;
  return level ? level->BossGeneratePoint : nullptr;
}
}  // namespace

void TankModeCameraSwitcher::OnCreated() {
  if (Ref<Camera> camera = Camera::Main()) brain = camera->Get<CameraBrain>();
}

// The main camera may not have been active yet when the scene was made.
void TankModeCameraSwitcher::OnEnabled() {
  if (!brain) OnCreated();
  EventManager::AddListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
  EventManager::AddListener(GameEventType::ON_PLAYER_TRIGGER_PREPARE_BOSS_CAMERA, this, &Self::OnPrepareBossCamera);
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, this, &Self::OnEnemyKilled);
  EventManager::continueLevel.Add(this, &Self::DisableBossCamera);
  if (brain) brain->cameraActivated.Add(this, &Self::OnCameraActivated);
}

void TankModeCameraSwitcher::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
  EventManager::RemoveListener(GameEventType::ON_PLAYER_TRIGGER_PREPARE_BOSS_CAMERA, this, &Self::OnPrepareBossCamera);
  EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, this, &Self::OnEnemyKilled);
  EventManager::continueLevel.Remove(this, &Self::DisableBossCamera);
  if (brain) brain->cameraActivated.Remove(this, &Self::OnCameraActivated);
}

void TankModeCameraSwitcher::SetupBossCamera() {
  // Half the field's width times height over width gives half the height of the view. On a 1920 x
  // 1080 screen, 84.5 / 2 * 1080 / 1920 is about 23.8, which shows the whole width of the field.
  bossCamera->size = bossBattleFieldWidth / 2 * static_cast<float>(Screen::height) / static_cast<float>(Screen::width);
}

void TankModeCameraSwitcher::OnPlayerSpawned(const Hashtable& message) {
  if (!brain) return Dev::Logger::LogError("Not found camera brain for set agent (player tank)", object);
  // Follows the point that the tank's mover provides, not the tank's own transform.
  if (auto tank = message.Get<Ref<TankModeTankFacade>>("tankFacade"))
    mainCamera->follow = tank->Mover()->PositionProvider();
}

// The glide goes by frames: by physics steps the whole picture would judder.
void TankModeCameraSwitcher::OnPrepareBossCamera(const Hashtable&) {
  if (std::exchange(alreadyTriggered, true)) return;
  bossCamera->object.SetActive(true);
  bossCamera->priority = 100;
  // Both cameras stand at the same place when the switch begins, so the glide sets out from what
  // the player already sees.
  bossCamera->transform.SetPosition(mainCamera->transform.Position());
  Ref<SceneObject> point = BossPointOfLevel();
  // Without a boss point there is no glide, and so the height is not frozen either.
  if (!point) return;
  // Only x is driven here, which leaves the height to the landscape extension until the end of the
  // glide freezes it. The time is fixed, so a longer way means a faster camera.
  glide = MoveXTo(bossCamera->transform, point->transform.Position().x + 0.1f, bossMovingCameraTime)
              .Ease(Ease::Linear)
              .Owner(this)
              .OnEnd([this] { FreezeBossCamera(true); });
}

void TankModeCameraSwitcher::OnEnemyKilled(const Hashtable& message) {
  auto enemy = message.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  if (enemy && enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) DisableBossCamera();
}

void TankModeCameraSwitcher::DisableBossCamera() {
  if (brain) brain->SetEnabled(true);
  // A glide left running would freeze the height at its end, after it has been released below.
  glide.Kill();
  // The camera's object stays active; only its rank among the cameras falls, from 100 to 1.
  bossCamera->priority = 1;
  FreezeBossCamera(false);
  alreadyTriggered = false;
}

void TankModeCameraSwitcher::FreezeBossCamera(bool frozen) {
  // The extension is optional: a boss camera without it has no height to hold.
  if (auto landscape = bossCamera->Get<LandscapePredictExtension>()) landscape->ToggleFreezeYPos(frozen);
}

void TankModeCameraSwitcher::OnCameraActivated(Ref<VirtualCamera>, Ref<VirtualCamera>) {
  StartRoutine(MeasureViewAfterBlend());
}

// During a blend the picture still changes, so the extents of the view are measured only after it.
// The wait looks every 0.1 seconds, so the measuring may come that much after the end.
Routine TankModeCameraSwitcher::MeasureViewAfterBlend() {
  while (brain->IsBlending()) co_await Seconds(0.1f);
  if (InfoGameplayController::instance) InfoGameplayController::instance->CheckHorizontalExtend();
}

#pragma once
#include <array>
#include <optional>

#include "game/core/util/Singleton.h"
#include "game/tutorials/legacy/TutorialSaveContainer.h"
#include "game/tutorials/legacy/TutorialType.h"
#include "runtime/time/Routine.h"

// The small hints that screens ask for one by one: a finger over a button that was never used, a finger that wanders
// over the slots of a bonus level, and windows that explain a feature once.
class TutorialManager : public Singleton<TutorialManager> {
 public:
  INNER_ENUM(ShopTutorialState, NONE, PROJECTILE, DEFENDER, CLOTHES, BACK, MAP_MARKER, SKILL, MAIN_MENU, SIMPLE_FINGER,
             MULTIPLAYER, MP_CANNON, MP_USE, MP_START, MP_PLAY, MP_EMOTETAB, SECRETLEVEL_PLAY, MAIN_MENU_EVENT,
             MAP_EVENT_PRESENT, MAP_ISLAND)
  using States = std::array<int, 19>;

  float offsetRightBound = 10, offsetLeftBound = 20, offsetTopBound = 9;
  int timeLeftShop = 3, timerLeftMap = 3;  // seconds until a finger shows there
  float bonusLevelDurationToNextPos = 7;
  FIELDS(TutorialManager, Singleton, offsetRightBound, offsetLeftBound, offsetTopBound, timeLeftShop, timerLeftMap,
         bonusLevelDurationToNextPos)

  // What screens note for each other
  bool isOwlKillTutorial = false;  // a tutorial's window is open
  bool isTouchDown = false;
  bool isTutorialActive = false;  // the owl flies, and no enemy comes meanwhile
  bool isShowMapTutorial = false;
  bool isAimingWasEnabled = false;
  std::string nameObjectUnderFinger;
  float verticalExtend = 0, horizontalExtend = 0;  // half the view, as it was at the start

  // The finger. It comes after its state's delay, and never once the state's button has been used.
  Ref<SceneObject> finger;
  bool IsFingerExist() const { return static_cast<bool>(finger); }
  bool IsActiveTutorialFinger() const { return finger && finger->IsActive(); }
  // Only SIMPLE_FINGER takes the delay, and only SECRETLEVEL_PLAY the rotation.
  void ShowFinger(float x, float y, ShopTutorialState state, float scale, Ref<SceneObject> tutPanel, float delay,
                  float rotation, const std::string& layer);
  void ShowFinger(Ref<Transform> posTransform, ShopTutorialState state, float scale, Ref<SceneObject> tutPanel,
                  const std::string& layer);
  void ShowFinger(Ref<Transform> posTransform, Vector3 localPos, ShopTutorialState state, float scale,
                  Ref<SceneObject> tutPanel);
  void HideFinger();
  void DisableFinger();
  void EnableFinger();
  void SetFingerParameters(Ref<Transform> parent, float scale);
  void ShowHideFinger(bool show);

  void TutorialRequest(const std::string& key);
  void TutorialClicked(ShopTutorialState state, const std::string& key);
  void TutorialClicked(const std::string& key, bool fingerShowed);

  // The finger of a bonus level, in TutorialBonusFinger.cpp
  void ShowBonusLevelTutorial(const std::vector<Ref<SceneObject>>& buttons);
  void HideBonusLevelFinger();
  void ClearBonusTutorialData() { HideBonusLevelFinger(); }

  // Windows, and what a saved game keeps, in TutorialProgress.cpp
  void ShowTutorial(TutorialType type);
  void HideTutorial(TutorialType type);
  bool IsTutorialComplete(TutorialType type) const;
  bool IsActivTutorial(TutorialType type) const { return type == tutorialType; }

  TutorialSaveContainer saveContainer;
  void SetSaveContainer();
  void SetSave();
  States GetAllStates() const;  // in the order of the numbers below
  void SavegameLoaded(int aim, int skill, int cat, int proj, int def, int clo, int map, int menu, int multiplayer,
                      int shield, int projSlot_1, int projSlot_2, int mp_selectunits, int mp_useunits, int mp_start,
                      int mp_play, int mp_emotetab, const std::optional<TutorialSaveContainer>& container,
                      int secret_playbtn, int mainEvent);

  // Hints on aiming and on games against others, in TutorialDemonstrations.cpp
  bool isShowTutorial() const { return false; }
  bool IsShowTutorail() const { return false; }
  static bool IsShowingAim() { return instance && instance->IsShowTutorail(); }
  void ShowFingerAndAiming();
  void DestroyFingerAndAiming();
  void ShowAiming();
  void CheckAiminState();
  void ShowAimingHelper();
  void HideAimingHelper() { helperDelay.Stop(); }

  int MultiplayerTutorialStage = 0;
  void InstanceMultiplayerFinger(Vector2 pos, Ref<Transform> parent, Vector3 scale);
  void InstanceMultiplayerArrow(Vector2 pos, Ref<Transform> parent, Vector3 scale);
  void MultiplayerTutorialCompleted();

  void OnEnabled() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 protected:
  void Initialize() override;

 private:
  static constexpr const char* firstStartKey = "FirstStartGameplayLevel";
  static constexpr const char* bonusSlotKey = "CounterIndexBonusLevel";

  struct FingerRule {
    const char* key = nullptr;   // saved once the button has been used
    std::optional<int> delay{};  // none: at once
    bool isPlacedLocally = false;
  };
  FingerRule RuleOf(ShopTutorialState state) const;

  static Ref<SceneObject> Create(const std::string& path, Vector3 position, float rotation = 0);
  static Ref<SceneObject> CreateFinger(Vector2 position, float rotation = 0);
  void CheckFirstStart();
  void StartTimer(float seconds);
  Routine CountDown(float seconds);
  void StopTimer();
  void InstanceShop(Vector2 position, float rotation);

  bool CheckActivSlot() const;
  void BonusLevelGoToNextSlot(const std::string& slotName);
  Routine BonusSlotTimer();
  void OnButtonClicked(std::string buttonName);
  void KeepBonusFingerOnItsSlot();
  Ref<SceneObject> SlotUnderFinger() const;

  void MakeAimingPoints();
  Routine OpenAimingHelper();
  void OnMultiplayerGameStarted();

  ShopTutorialState shopTutorialState = ShopTutorialState::NONE;
  Vector2 posFinger, scaleFinger;
  Ref<Transform> parentFinger;
  Ref<SceneObject> tutorialPanel;  // comes and goes with the finger
  std::string layerName = "UI";
  bool isTimerDone = false;
  std::vector<ShopTutorialState> showedTutorialFingers;  // in this run

  bool isCanPlayBonusTutorial = false;
  int counterIndexSlotBonusLevel = 0;
  std::vector<Ref<SceneObject>> bonusLevelButtons;
  Ref<SceneObject> fingerBonusLevel;

  Ref<SceneObject> tutorial;  // the last window
  TutorialType tutorialType = TutorialType::None;
  std::vector<Ref<SceneObject>> aimingPoints;
  RoutineHandle fingerDelay, slotTimer, helperDelay;
};

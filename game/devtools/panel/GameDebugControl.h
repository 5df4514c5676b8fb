#pragma once
#include "game/devtools/panel/MenuHierarchy.h"
#include "game/devtools/panel/ObservableValue.h"
#include "runtime/object/SceneObject.h"

namespace IngameDebug {

class GameDebugSettings;

// What the debug panels share. The game itself reads none of it, and nothing of it is saved.
class GameDebugControl : public Component {
  FIELDS(GameDebugControl, Component)

 public:
  using Switch = ObservableValue<bool>;

  static inline bool GameDebugActive = true;
  static inline Switch debugMenuCanvasEnabled{true}, debugMenuShowed{false};
  static inline ObservableValue<MenuHierarchy::MenuType> nextMenu{MenuHierarchy::MenuType::Main};
  static inline Ref<GameDebugSettings> settings;  // must be there before any command or button is made

  // Cheats
  static inline Switch isActivatedMoneyCheat{false}, playerGodMode{false}, enemyGodMode{false}, instantWin{false},
      isEnemySpawnActive{true}, isPlayerSpawnActive{true}, isShopUnblocked{false}, isIslandsUnblocked{false},
      isMultiplayerUnblocked{false}, isTaskUnlocked{false}, isValidateRandom{false}, isQuickSkillRecharge{false};
  static inline ObservableValue<int> mpAIComplexityId{-1};
  static inline bool is9999HealthByDeafault = false;

  // Tools and panels
  static inline Switch cheatOnClickEnabled{false}, timeControlEnabled{false}, healthDebugEnabled{false},
      autoCompleteSingleModeEnabled{false}, isFPSVisible{true}, isLevelInfoVisible{true}, isSceneChangeVisible{false},
      isTestLevelSelectVisible{false}, isTankModeTestLevelSelectVisible{false}, isLevelStatsVisible{false},
      isEventDatesVisible{false};

  static inline float levelTime = 0;
  static inline bool timerStarted = false;
  static inline int enemyKilled = 0;
};

}  // namespace IngameDebug

/*
 * Describes a tree of menu pages. A page owns its children, points back at its parent without
 * owning it, and shares its commands with whoever else holds them.
 */
#pragma once
#include <memory>

#include "runtime/object/Enum.h"

namespace IngameDebug {

class CommandBase;

// A page of commands, and its place among the others.
struct MenuHierarchy {
  INNER_ENUM(MenuType, Main, Settings, GameSettings, Unblocking, Utility, ServiceSettings, Cheats, HealthDebug,
             Property, CheatOnClickSettings, Multiplayer, Downgrades, IAPSettings, UnlockLevels, UnlockBonus,
             AssetBundle, NewSingleMode, EventDebug, EventClearDebug, Boosters, Timers, Watch, WatchIap, WatchIapUi,
             BattlePass, BoostersActivator, WatchNotifications, UnlockTankLevels, GameModes, TankMode, Tutorial,
             FortuneWheel, Comics, WatchTankMode, Subscription)

  MenuType menuType = MenuType::Main;
  // Null unless set. Moving a page leaves this pointer in its children at the old address.
  MenuHierarchy* parentMenu = nullptr;
  std::vector<std::unique_ptr<MenuHierarchy>> childMenus;
  std::vector<std::shared_ptr<CommandBase>> usedButtons, menuButtons;
};

}  // namespace IngameDebug

/*
 * Replaces the player's tank in a running fight and holds its pedals down. BuildTank assembles a
 * tank from two garage records, puts it in place of those already there and announces it through
 * the event manager, while Drive feeds a lasting input object to whichever tank mover it finds.
 * Both need a scene that already has what they look for, and fail otherwise.
 */
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/level/LevelProjectileControll.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "runtime/content/Content.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace TankCommands {

void BuildTank(Line& line) {
  Ref<Logic::Global::LevelProjectileControll> projectiles = FindAny<Logic::Global::LevelProjectileControll>();
  if (!projectiles) throw Failure("no fight plays; one begins with \"tank level 1\" or \"scene LevelScene\"");
  auto platform =
      Content::Load<TankModeTankData>("Model/Garage/Platforms/" + line.Take("a platform").text + "/Platform");
  auto weapon = Content::Load<TankModeWeaponData>("Model/Garage/Weapons/" + line.Take("a weapon").text);
  if (!platform || !weapon) throw Failure("the garage has no such platform or weapon");
  int level = line.TakeWhole("a level");
  Vector2 place = Director::TakeSpot(line);

  // The tank itself is at least at level 1, and so are required modules, while optional ones may
  // stay at 0. Level 0 thus gives 1 for required modules and 0 for the rest; level 3 gives 3 for
  // all.
  UpgradesData upgrades{std::max(level, 1), {}};
  for (const auto& module : platform->modules)
    upgrades.tankModulesUpgrade[module->uid] = std::max(level, module->isRequired ? 1 : 0);
  // Happens only after all arguments have been read and the records found, so a failure up to
  // there leaves the present tank in play.
  for (const Ref<TankModeTankFacade>& old : FindAll<TankModeTankFacade>()) old->object.SetActive(false);
  auto tank = Copy(platform->Template())->Get<TankModeTankFacade>();
  tank->Initialize(weapon, nullptr, projectiles, upgrades);
  tank->WeaponController()->SpawnWeapon(place);
  // The event carries the new controller and facade, so listeners can turn from the old tank to
  // this one.
  EventManager::TriggerEvent(
      GameEventType::ON_PLAYER_SPAWNED,
      {{"weaponController", tank->WeaponController()}, {"tankFacade", tank}, {"isRespawn", true}});
}

void Drive(Line& line) {
  // One object serves all calls, so a later command changes the pedals the mover already has
  // instead of adding a rival input.
  static const auto pedals = std::make_shared<DefaultTankMoverUserInputEvents>();
  auto mover = FindAny<TankModeTankMover>();
  if (!mover) throw Failure("there is no tank");
  std::string way = line.Take("a way").text;
  if (way != "left" && way != "right" && way != "both" && way != "none") throw Failure("that is no way to drive");
  // Both pedals are set each time, so "none" releases whatever an earlier command held down.
  pedals->SetWantMoveLeft(way == "left" || way == "both");
  pedals->SetWantMoveRight(way == "right" || way == "both");
  // Done on every call because the mover found may belong to a tank built since the last one.
  mover->MoverController().AddInputController(pedals, TankModeTankMoverController::Default);
}

const bool known =
    Commands::Add("The player's tank",
                  {{"tank", "PLATFORM WEAPON LEVEL SPOT",
                    "builds one with all at this level (0: only what it must have), in place of any other", &BuildTank},
                   {"drive", "left|right|both|none", "holds these pedals down from now on", &Drive}});

}  // namespace TankCommands

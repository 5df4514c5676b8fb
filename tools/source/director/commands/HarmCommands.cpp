/*
 * Measures how much damage the player's side deals, and moves the enemies to where it should be
 * measured. While "suffer" runs, Toll looks at each enemy part and crew member once a frame, adds
 * what was lost since the last look and fills the health up again. Enemy shots are taken away and
 * the player is hardened, so that the fight lasts as long as the measurement. "halt" only gives a
 * driving order and can come first to set the distance.
 */
#include <cstdio>
#include <map>

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/level/LevelView.h"
#include "runtime/object/Search.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/commands/SureGunner.h"
#include "tools/source/player/Player.h"

namespace HarmCommands {

// Adds up what the player's side does to the enemies. They are mended after each hit, so that one who suffers much is
// measured as long as one who suffers little, and none of their shots arrives.
class Toll {
 public:
  float harm = 0;

  void Watch() {
    SureGunner::HardenPlayer();
    // A copy, because returning a shot to its pool may change the list that is being walked.
    std::vector<Ref<Logic::Projectile::BaseProjectile>> shots = InfoGameplayController::instance->enemysProjectiles;
    for (const auto& shot : shots)
      if (shot && shot->IsLaunched() && !shot->IsInPool()) shot->ReturnToPool();
    for (const auto& enemy : FindAll<EnemyWeaponController>()) Watch(*enemy->weapon);
  }

 private:
  static constexpr float endless = 1e5f;

  void Watch(Logic::Weapon::WeaponGeneric& unit) {
    for (const Ref<WeaponPart>& part : unit.weaponParts)
      if (part && Note(part->Id(), part->IsDestroyed() ? 0 : part->CurrentComponentHealth()))
        part->SetCurrentHealth(endless);
    auto* crewed = dynamic_cast<ICharacterInWeapon*>(&unit);
    if (!crewed) return;
    std::vector<Ref<Logic::Character::CharacterBase>> crew = crewed->GetAllCharacters();
    for (const auto& man : crew)
      if (man && Note(man->Id(), man->IsKilled() ? 0 : man->StickmanHP())) man->SetStickmanHP(endless);
  }

  // No blow counts for more than what it would have broken. Some blows fell whoever they meet.
  bool Note(int id, float health) {
    // The first sight only records the health and adds nothing. A part with 200 is then filled up
    // to 100000; found at 99950 it adds 50, found at 0 it adds 200 and not 100000. Its whole then
    // becomes 0, so that the wreck adds nothing on later frames. True asks the caller to fill it
    // up.
    auto [whole, isNew] = wholes.try_emplace(id, health);
    if (!isNew) harm += std::min(endless - health, whole->second);
    if (health <= 0) whole->second = 0;
    return health > 0;
  }

  // Kept from one "suffer" to the next: whoever was filled up before would otherwise be taken for
  // one whose own health is 100000.
  std::map<int, float> wholes;
} toll;

bool IsAnyoneLeft() {
  return std::ranges::any_of(FindAll<EnemyWeaponController>(),
                             [](const auto& enemy) { return !enemy->weapon->IsDestroyed(); });
}

void Suffer(Line& line) {
  float seconds = line.TakeNumber("the time"), time = 0;
  bool isShotAt = line.TakeIf("shots");
  Director::Start();
  toll.harm = 0;
  auto isOver = [&] {
    toll.Watch();
    // Counts a frame per call, so isOver must be asked exactly once a frame.
    time += Director::frame;
    return time >= seconds || !IsAnyoneLeft();
  };
  if (isShotAt)
    AutoPlay::Player([] { Director::Frame(); }).PlayFight(isOver);
  else
    Director::PlayUntil(isOver, seconds + 1);
  std::printf("harm %.0f%s\n", toll.harm, IsAnyoneLeft() ? "" : Format(", felled after {0:F0} s", time).c_str());
}

void Halt(Line& line) {
  // Turns a share of the view into a place on the ground. Only enemies present now get the order.
  float x = LevelView::ToGround({line.TakeNumber("the share"), 0}).x;
  Director::Start();
  for (const auto& enemy : FindAll<EnemyWeaponController>()) enemy->StartGroundMoving(x);
}

const bool known = Commands::Add(
    "Endurance (tools/endure runs these at length)",
    {{"suffer", "SECONDS [shots]",
      "says what the player's goods, or his own shots too, do to the enemies meanwhile; these are mended after each hit "
      "and harm nobody",
      &Suffer},
     {"halt", "SHARE", "the enemies' carts drive to that share of the view's width, with the player at 0", &Halt}});

}  // namespace HarmCommands

/*
 * Puts a running fight under stress: the player idles or is made invulnerable, and units are
 * broken, tipped, pushed or felled. The commands start from Enemies, which gathers the units still
 * standing, and the longer ones hand Director::PlayUntil a condition that also does the work, so
 * it is repeated at each check until the goal or the time limit is reached. Fell wrecks a weapon
 * part by part and KillCrew strikes the people in it; FellOthers uses the second where the first
 * was not enough.
 */
#include <cstdio>

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/level/LevelLogic.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Disarming.h"
#include "tools/source/director/Places.h"
#include "tools/source/director/commands/SureGunner.h"
#include "tools/source/player/Sight.h"

namespace StandoffCommands {

// Builds a new list on each call, so callers may wreck units while going through it, but must call
// again to learn who is left.
std::vector<Ref<EnemyWeaponController>> Enemies() {
  std::vector<Ref<EnemyWeaponController>> all = FindAll<EnemyWeaponController>();
  std::erase_if(all, [](const auto& enemy) { return enemy->weapon->IsDestroyed(); });
  return all;
}

bool IsOver() {
  // A tank level also counts as over once no enemy stands. Elsewhere only the level's own flag
  // decides, or the lack of any level logic.
  if (IsActiveScene(SceneIndex::TankMode)) return TankModeLevelLogic::Instance->IsGameEnded || Enemies().empty();
  Ref<Logic::Global::LevelLogic> level = InfoGameplayController::instance->levelLogic;
  return !level || level->IsGameEnded;
}

// Of the weapon, of what it stands on, of the crew, and of the fences and traps before them.
float PlayersHealth() {
  InfoGameplayController& info = *InfoGameplayController::instance;
  bool isTank = IsActiveScene(SceneIndex::TankMode);
  Ref<Logic::Weapon::WeaponGeneric> weapon =
      isTank ? TankModeLevelLogic::Instance->PlayerWeapon() : info.playerWeaponController->weapon;
  // Every share is cut off at 0, so that damage beyond a part's health does not eat into the
  // others: parts at 50 and -30 count as 50, not 20.
  float sum = 0;
  if (weapon)
    for (const Ref<WeaponPart>& part : weapon->weaponParts) sum += std::max(part->CurrentComponentHealth(), 0.0f);
  // The tower is counted only outside the tank mode, where the weapon stands on it.
  if (!isTank)
    for (const auto& block : info.playerWeaponController->GetTowerParts()) sum += std::max(block->GetHealth(), 0.0f);
  for (const auto& defence : info.groundDefences) sum += std::max(defence->DefenceHP(), 0.0f);
  for (const auto& man : info.playerCharacters) sum += man ? std::max(man->GetHealth(), 0.0f) : 0;
  return sum;
}

// Plays in rounds of one second and compares the player's total health after each. It fails when
// too many rounds in a row bring no loss, and otherwise reports how the fight stands once it is
// over or the time is up.
void StandIdle(Line& line) {
  float patience = line.TakeNumber("the patience"), most = line.TakeNumberOr(600);
  Director::Start();
  float full = PlayersHealth(), health = full, seconds = 0, harmless = 0;
  for (; !IsOver() && seconds < most; seconds++) {
    Director::PlayUntil(&IsOver, 1);
    float now = PlayersHealth();
    // Compared with the round before, not with the start, so any new loss resets the count and
    // healing counts as harmless. With a patience of 3, the third harmless round in a row fails.
    harmless = now < health ? 0 : harmless + 1;
    health = now;
    if (harmless < patience) continue;
    std::string names;
    for (const auto& enemy : Enemies()) {
      Ref<Transform> point = enemy->weapon->ReferencePoint();
      Vector2 at = point ? point->Position() : enemy->transform.Position();
      names += Format(" {0} at {1:F0} {2:F0}", enemy->Name(), at.x, at.y);
    }
    throw Failure(Format("for {0:F0} s nobody has been hurt by{1}", patience, names.empty() ? " anyone" : names));
  }
  std::printf("%s after %.0f s, with %.0f%% of the player's health left\n", IsOver() ? "over" : "still fought", seconds,
              100 * health / full);
}

void Harden(Line&) {
  Director::Start();
  SureGunner::HardenPlayer();
}

void Maim(Line& line) {
  int number = line.TakeWhole("the number");
  bool isFrozen = line.TakeIf("frozen");
  Director::Start();
  for (const auto& enemy : Enemies()) {
    // A copy, so that breaking a part cannot change the list while it is in use.
    std::vector<Ref<WeaponPart>> parts = enemy->weapon->weaponParts;
    if (parts.empty()) continue;
    // The number wraps around, so each enemy loses a part however few it has: 7 with 3 parts gives
    // index 1.
    int index = number % static_cast<int>(parts.size());
    WeaponPart& part = *parts[index];
    if (isFrozen) {
      for (const Ref<WeaponPart>& each : parts) each->Freeze(8);
      // Game time passes here for every frozen enemy, so those later in the list are struck half a
      // second after one another.
      Director::Wait(0.5f);
    }
    std::printf("%s: breaks %d of %zu, %s\n", enemy->Name().c_str(), index, parts.size(), part.Name().c_str());
    part.PartHit(nullptr, 1e6f, true, false);
  }
  Director::Frame();
}

void DisarmAll(Line&) {
  Director::Start();
  for (const auto& enemy : Enemies()) Disarm(*enemy->weapon);
  Director::Frame();
}

void KillCrew(const WeaponController& unit) {
  // Weapons that carry no crew do not implement this interface and are left alone.
  auto* crewed = dynamic_cast<ICharacterInWeapon*>(unit.weapon.Get());
  if (!crewed) return;
  std::vector<Ref<Logic::Character::CharacterBase>> crew = crewed->GetAllCharacters();
  for (const auto& man : crew)
    if (man) man->CharacteKilled();
}

void KillCrews(Line&) {
  Director::Start();
  for (const auto& enemy : Enemies()) KillCrew(*enemy);
  Director::Frame();
}

bool IsBoss(const Ref<EnemyWeaponController>& enemy) {
  return enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss);
}

// Strikes the parts one after another and stops once the weapon as a whole is destroyed. It does
// not promise that outcome: a unit may still stand afterwards, which is why callers check again or
// repeat it.
void Fell(const WeaponController& unit) {
  std::vector<Ref<WeaponPart>> parts = unit.weapon->weaponParts;
  for (const Ref<WeaponPart>& part : parts)
    if (part && !unit.weapon->IsDestroyed()) part->PartHit(nullptr, 1e6f, true, false);
}

void FellOthers(Line&) {
  Director::Start();
  Ref<Logic::Global::LevelLogic> level = InfoGameplayController::instance->levelLogic;
  // Does the felling as well as the checking, so units that arrive during the wait are struck at
  // the next check.
  auto isAnnounced = [level] {
    std::vector<Ref<EnemyWeaponController>> others = Enemies();
    // The number of bosses removed serves as the answer: any boss present ends the wait before the
    // others are touched in that check.
    if (std::erase_if(others, &IsBoss)) return true;  // the sphinx stands there at once
    for (const auto& enemy : others) {
      Fell(*enemy);
      // Where breaking the parts has not destroyed the weapon, its crew is struck instead.
      if (!enemy->weapon->IsDestroyed()) KillCrew(*enemy);
    }
    return level->IsBossAppears();
  };
  if (!Director::PlayUntil(isAnnounced, 300)) throw Failure("no boss is announced");
}

void FellBoss(Line&) {
  Director::Start();
  // This wait must come first: the condition below holds whenever no boss is there, so without it
  // the command would succeed before the boss has come.
  if (!Director::PlayUntil([] { return std::ranges::any_of(Enemies(), &IsBoss); }, 20)) throw Failure("no boss comes");
  auto isFelled = [] {
    // Repeated at each check, so a boss that shrugs off the blows at first falls as soon as they
    // take effect.
    for (const auto& enemy : Enemies())
      if (IsBoss(enemy)) Fell(*enemy);
    return std::ranges::none_of(Enemies(), &IsBoss);
  };
  if (!Director::PlayUntil(isFelled, 60)) throw Failure("nothing can hurt it");
}

// An extra life only lets him fall once more.
void FellPlayer(Line&) {
  Director::Start();
  auto isAsked = [] {
    // The controller is fetched anew each time, so a weapon that takes the place of the wrecked
    // one is struck too. While there is none, the check only looks for the window.
    if (auto player = InfoGameplayController::instance->playerWeaponController; player && player->weapon) Fell(*player);
    return static_cast<bool>(AutoPlay::Sight::Window());
  };
  if (!Director::PlayUntil(isAsked, 20)) throw Failure("no window says what comes of it");
}

// As a hail of stones would push them, though never farther than that.
void Shove(Line& line) {
  float speed = line.TakeNumber("the speed"), seconds = line.TakeNumber("the time");
  Director::Start();
  // Sets the sideways speed at every check rather than adding to it, so it does not build up, and
  // keeps the vertical speed so that falling goes on undisturbed. Only active parts with a dynamic
  // body are moved.
  auto push = [speed] {
    for (const auto& enemy : Enemies())
      for (const Ref<WeaponPart>& part : enemy->weapon->weaponParts)
        if (Ref<Body> body = part->GetRigidbody(); body && part->object.IsActive() && body->Kind() == BodyKind::Dynamic)
          body->SetVelocity({speed, body->Velocity().y});
    return IsOver();
  };
  // The result is ignored because running out of time is the normal end; the fight's end merely
  // cuts it short.
  Director::PlayUntil(push, seconds);
}

// Only solid colliders that belong to a body count. Without any, the result is the largest float,
// not 0.
float LowestPoint(const Transform& unit) {
  float lowest = std::numeric_limits<float>::max();
  for (const Ref<Collider>& collider : unit.object.GetAllBelow<Collider>())
    if (!collider->IsTrigger() && collider->GetBody()) lowest = std::min(lowest, collider->Bounds().y);
  return lowest;
}

// As a blast would leave it: it falls onto whatever is there.
void Tip(Line& line) {
  float angle = line.TakeNumber("the angle");
  // A height can be given only after a place, since the first number after the angle is read as X.
  bool isPlaced = line.HasMore();
  float x = isPlaced ? line.TakeNumber("the place") : 0;
  float height = line.TakeNumberOr(0);
  Director::Start();
  for (const auto& enemy : Enemies()) {
    Ref<Transform> unit = enemy->transform.Find("Unit");
    if (!unit || enemy->weapon->weaponParts.empty()) continue;
    Vector2 middle = enemy->weapon->weaponParts.front()->transform.Position();
    // Measured before the turn, as the level that the turned unit is set back to below.
    float ground = LowestPoint(*unit);
    // Turning this arm and the unit's own angle by the same amount rotates the unit about its
    // first part instead of its origin. A half turn takes an arm of (2, 0) to (-2, 0).
    Vector2 arm = Vector2(unit->Position()) - middle;
    // Changed only after the arm was taken, so the unit moves to X as a whole and keeps its shape.
    if (isPlaced) middle.x = x;
    unit->SetPosition(middle + arm.Rotated(angle));
    unit->SetAngle(unit->Angle() + angle);
    // One frame has to pass so that the colliders' bounds follow the new pose before they are
    // measured again.
    Director::Frame();
    // Brings the lowest point to 0.3 above its old level, plus the height. With the old level at
    // 1, the lowest point now at -0.5 and a height of 2, the unit rises by 3.8 to 3.3.
    unit->SetPosition(Vector2(unit->Position()) + Vector2(0, ground - LowestPoint(*unit) + 0.3f + height));
  }
  Director::Frame();
}

const bool known = Commands::Add(
    "Endurance (tools/endure runs these at length)",
    {{"stand idle", "PATIENCE [SECONDS]",
      "the player does nothing until the fight is over (at most 600 s); fails when nobody has hurt him for so long",
      &StandIdle},
     {"harden", "", "the player in this fight stands whatever hits him", &Harden},
     {"maim", "NUMBER [frozen]", "breaks that part of each enemy, counted from 0 and around, in ice or not", &Maim},
     {"disarm", "", "shoots all guns off each enemy", &DisarmAll},
     {"tip", "ANGLE [X [HEIGHT]]",
      "turns each enemy so far, there or where it stands, and lets it fall from that height", &Tip},
     {"shove", "SPEED SECONDS", "pushes all enemies to the right for so long, or to the left with a speed below 0",
      &Shove},
     {"kill crews", "", "all stickmen of the enemies fall", &KillCrews},
     {"fell others", "", "whoever comes to the castle falls at once, until a boss is announced", &FellOthers},
     {"fell boss", "", "it falls as soon as anything can hurt it", &FellBoss},
     {"fell player", "", "his weapon on the tower is wrecked, until a window says what comes of it", &FellPlayer}});

}  // namespace StandoffCommands

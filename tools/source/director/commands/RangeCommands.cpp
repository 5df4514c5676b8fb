/*
 * Sets up a shooting range: it spawns chosen units, fires single projectiles, and hurts or breaks
 * parts. TakeWave builds a wave from the words of a line, and Spawn either makes it the only one
 * of the day or adds its units to a running tank level. Hit and Break find a part through PartOn
 * and go through the game's own hit methods, so damage has its usual effects. Two gauges let
 * scripts read the health that is left, for one object or for the parts below it.
 */
#include "game/abilities/defences/GroundDefencePart.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/records/level/LevelData.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/level/LevelProjectileControll.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/content/Content.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Places.h"
#include "tools/source/director/Readings.h"
#include "tools/source/director/commands/Pace.h"
#include "tools/source/director/commands/TankLevelCommands.h"

namespace RangeCommands {

using Logic::Projectile::BaseProjectile;

Ref<WeaponData> TakeUnit(Line& line) {
  std::string name = line.Take("the unit").text;
  // Tries the name as a path first, which is quick. Otherwise the units are gone through by name,
  // and the names gathered serve the suggestion.
  if (auto unit = Content::Load<WeaponData>("Weapon Data/Enemy/" + name)) return unit;
  std::vector<std::string> names;
  for (const Ref<WeaponData>& unit : Content::LoadAll<WeaponData>("Weapon Data/Enemy")) {
    names.push_back(unit->Name());
    if (names.back() == name) return unit;
  }
  throw Failure("there is no unit '" + name + "'; did you mean '" + Nearest(name, names) + "'?");
}

LevelWave TakeWave(Line& line) {
  LevelWave wave;
  wave.orderedSpawn = true;
  wave.multipleSpawnDelay = 0.1f;
  do {
    // The reference holds until the next entry is added, which may move the vector's contents;
    // each entry is filled before that.
    LevelWaveCatapult& entry = wave.enemyInWave.emplace_back();
    entry.weaponName = TakeUnit(line);
    if (line.NextIsNumber()) entry.weaponLevel = line.TakeWhole("the level");
    // Only looks at the word. If it is no region, it stays in the line and is read as the next
    // unit, so units can follow each other without a mark between them.
    if (auto region = line.HasMore() ? NamesOf(EnemySpawnRegions{}).Value(line.Next().text) : std::nullopt) {
      entry.spawnRegions = static_cast<EnemySpawnRegions>(*region);
      line.Take("the region");
    }
  } while (line.HasMore());
  // Each cart needs the time to drive out of the next one's way.
  auto drives = [](const LevelWaveCatapult& entry) {
    Ref<SceneObject> unit = Content::LoadTemplate("Enemy/" + entry.weaponName->prefabPath);
    // Includes inactive parts, since a template may hold its ground part switched off.
    return unit && unit->GetBelow<IGroundWeapon>(Inactive::Include);
  };
  // A single one has nobody in its way and keeps the short delay.
  if (std::ranges::count_if(wave.enemyInWave, drives) > 1) wave.multipleSpawnDelay = 2.5f;
  // Lets the whole wave be on the screen together; with a lower limit, Spawn could wait in vain
  // for the last units.
  wave.catapultOnScreenPerMoment = static_cast<int>(wave.enemyInWave.size());
  return wave;
}

// The day that the player has reached gets these units as its only wave, so they come as they do in any level.
void Spawn(Line& line) {
  Director::PlayFirstScenes();
  TryAtOnePace();
  LevelWave wave = TakeWave(line);
  // A tank level takes the units while it runs, so the day's data is left alone and no scene is
  // loaded.
  if (IsActiveScene(SceneIndex::TankMode)) {
    for (const LevelWaveCatapult& entry : wave.enemyInWave)
      SpawnInTankLevel(*entry.weaponName, std::max(entry.weaponLevel - 1, 0));
    return;
  }
  Ref<LevelData> level = InitController::instance->LoadLevelData();
  // Changed before the scene is loaded, so that the level begins with this wave and without its
  // pause.
  level->waves = {wave};
  level->pauseAtStart = 0;
  Director::LoadScene("LevelScene");
  // Returns as soon as enough controllers exist. If some are missing after 30 s, the failure tells
  // how many came.
  if (!Director::PlayUntil([&] { return FindAll<EnemyWeaponController>().size() >= wave.enemyInWave.size(); }, 30))
    throw Failure("only " + std::to_string(FindAll<EnemyWeaponController>().size()) + " came within 30 s");
}

// Aimed above the target by as much as it falls on its way.
void Fire(Line& line) {
  Director::Start();
  GameSide side = line.TakeIf("enemy") ? GameSide::AI : GameSide::Player1;
  Ref<SceneObject> source = Places::Template("Projectiles/" + line.Take("the projectile").text);
  Vector2 from = Director::TakeSpot(line), way = Director::TakeSpot(line) - from;
  // The flight time follows from the straight distance: 160 units at the default speed of 80 take
  // 2 s.
  float seconds = way.Length() / line.TakeNumberOr(80);
  // Written as a negation so that NaN fails too, as when both the way and the speed are 0. A speed
  // of 0 alone gives infinity.
  if (!(seconds > 0) || !std::isfinite(seconds)) throw Failure("it needs a way to fly, and a speed");

  Transform& muzzle = SceneObject::Create("Muzzle").transform;
  // Placed and turned before the projectile is copied onto it and spawned from it.
  muzzle.SetPosition(from);
  muzzle.SetAngle(way.Angle());
  Ref<BaseProjectile> projectile = Copy(source, muzzle)->Get<BaseProjectile>();
  projectile->InitProjectileInPool(FindAny<Logic::Global::LevelProjectileControll>());
  projectile->SpawnProjectileAtCatapult(side, muzzle, 1);
  projectile->object.SetName("Shot");
  Ref<Body> body = projectile->Get<Body>();
  // Gravity moves the shot by g * t * t / 2 on its way, so g * t / 2 is taken off the starting
  // velocity. For a way of (160, 0) in 2 s, with gravity (0, -10) and scale 1, that gives (80,
  // 10). Times the mass, it is an impulse.
  projectile->Shoot((way / seconds - Physics::gravity * (body->GravityScale() * seconds / 2)) * body->Mass(), false);
  Director::Frame();
}

WeaponPart& PartOn(const SceneObject& object) {
  if (Ref<WeaponPart> part = object.Get<WeaponPart>()) return *part;
  std::string names;
  for (const Ref<WeaponPart>& part : object.GetAllBelow<WeaponPart>()) names += " " + InQuotes(part->Name());
  // Names the parts below, so that whoever gave the whole unit can pick one.
  throw Failure("it is no part" + (names.empty() ? "" : "; below it are" + names));
}

void Hit(Line& line) {
  WeaponPart& part = PartOn(Director::TakeObject(line));
  part.PartHit(nullptr, line.TakeNumber("the damage"), false, false);
  Director::Frame();
}

// What stands on the player's tower or before it is no part of a unit.
bool BreakBesideWeapon(const SceneObject& object) {
  if (auto block = object.Get<Logic::Towers::TowerPart>())
    block->HitValueCheck(1e6f, true);
  else if (auto weapon = object.Get<Logic::Towers::TowerWeapon>())
    for (int hit = 0; hit < 3 && !weapon->IsKilled(); hit++) weapon->WeaponHit(1e6f, true, nullptr);  // a shield first
  else if (auto defence = object.Get<Logic::Part::GroundDefencePart>())
    defence->DefenceHit(1e6f);
  else
    return false;
  return true;
}

void Break(Line& line) {
  SceneObject& object = Director::TakeObject(line);
  // Tried first, because PartOn would fail for these objects.
  if (BreakBesideWeapon(object)) return Director::Frame();
  WeaponPart& part = PartOn(object);
  part.PartHit(nullptr, 1e6f, true, false);
  // A hit this large leaves health only when it did not get through.
  if (part.CurrentComponentHealth() > 0) throw Failure("something protects it");
  Director::Frame();
}

// Nothing is returned for an object without health, which differs from a health of 0.
std::optional<double> Health(const SceneObject& object) {
  if (Ref<WeaponPart> part = object.Get<WeaponPart>()) return part->CurrentComponentHealth();
  Ref<IHasHealth> blockOrStickman = object.Get<IHasHealth>();
  return blockOrStickman ? std::optional<double>(blockOrStickman->GetHealth()) : std::nullopt;
}

// What is left of all the parts below it: a shot may strike any of them.
std::optional<double> HealthBelow(const SceneObject& object) {
  double sum = 0;
  for (const Ref<WeaponPart>& part : object.GetAllBelow<WeaponPart>())
    sum += std::max(part->CurrentComponentHealth(), 0.0f);
  return sum;
}

// Runs while the program's globals are set up, as do the commands below.
const bool gauged = Readings::AddGauge("health", &Health) && Readings::AddGauge("healthBelow", &HealthBelow);
const bool known = Commands::Add(
    "The range",
    {{"spawn", "UNIT [LEVEL] [REGION] ...",
      "begins a day that has only these enemies, there if they are islands (TopLeft), and waits for them; "
      "in a tank level they join it",
      &Spawn},
     {"fire", "[enemy] PROJECTILE SPOT SPOT [SPEED]",
      "a template of Projectiles/ flies from the first spot to the second (80); its name is Shot", &Fire},
     {"hit", "PART DAMAGE", "hurts a part of a unit; its field \"health\" tells what is left", &Hit},
     {"break", "PART", "hurts it so that it breaks; also a block or a weapon of the tower, and a defence", &Break}});

}  // namespace RangeCommands

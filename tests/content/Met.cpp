/*
 * Checks that every kind of projectile and every boss has a way to the player through the content
 * files. Two tables hold these ways: the kinds on the left, then a chain of files, each of which
 * must name what stands before it. MetBy walks the chains, checks each step in the text of the
 * files and returns the kinds. The tests gather the kinds that exist from the records and
 * templates, and ExpectSame compares the two sets both ways, so a new kind needs a line here and a
 * removed one must lose its line.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

#include "game/combat/projectile/BaseProjectile.h"
#include "game/data/records/weapon/ProjectileData.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/content/Content.h"
#include "runtime/object/SceneObject.h"

namespace {
// A line a shooter: what he fires, who he is, and where a player meets him. Each file names what stands before it.
constexpr const char* shots = R"(
SawEnemy < Weapon Data/Enemy/FlySawBoss < Data/Endless/Enemies
SmallSelfDirectedRocket Snowball < Weapon Data/Enemy/SantaBoss < Data/Endless/Enemies
ArrowStickman < Weapon Data/Enemy/Enemy_island_archer < LevelData/Block 1-30/Bonus/Bonus 1
Buckshot Pellet < Weapon Data/Enemy/Enemy_island_musket < LevelData/Block 1-30/Level/Day 16
ArrowPierce < Weapon Data/Enemy/Enemy_island_sniper < LevelData/Block 1-30/Level/Day 16
RocketCircling < Weapon Data/Enemy/Enemy_Extra_Rocket_Dron < LevelData/Block 1-30/Level/Day 18
ExplosiveArrow < Weapon Data/Enemy/Enemy_island_battery_archer < LevelData/Block 1-30/Level/Day 18
Dart < Weapon Data/Enemy/Enemy_island_flak < LevelData/Block 1-30/Level/Day 19
Dirt < Weapon Data/Enemy/Enemy_Ground_Mudslinger < LevelData/Block 1-30/Level/Day 23
BombForPlane < Weapon Data/Enemy/Enemy_Plane < LevelData/Block 1-30/Level/Day 26
Spike < Weapon Data/Enemy/Enemy_island_double_cannon < LevelData/Block 1-30/Level/Day 27
Balk < Weapon Data/Enemy/Enemy_island_balk < LevelData/Block 1-30/Level/Day 28
SpearStickman < Weapon Data/Enemy/Enemy_island_spearman < LevelData/Block 1-30/Level/Day 7
MortarClusterBuckshot < Weapon Data/Player/Mortar < LevelData/Block 31-60/Bonus/Bonus 5
ExtraSnowball < Weapon Data/Enemy/Enemy_island_freezeCatapult < LevelData/Block 31-60/Level/Day 42
Grid < Weapon Data/Enemy/Enemy_island_catcher < LevelData/Block 31-60/Level/Day 45
Ice < Weapon Data/Enemy/Enemy_Landing_Helicopter < LevelData/Block 31-60/Level/Day 46
Gauss < Weapon Data/Enemy/Enemy_island_war_magnet < LevelData/Block 31-60/Level/Day 47
FrozenVortex < Weapon Data/Enemy/Enemy_Island_Wizard < LevelData/Block 31-60/Level/Day 48
Harpoon < Weapon Data/Enemy/Enemy_island_harpoon_shielded < LevelData/Block 31-60/Level/Day 54
Dynamite < Weapon Data/Enemy/Enemy_Ground_SpringLauncher < LevelData/Block 31-60/Level/Day 55
Iceball < Weapon Data/Enemy/LuxuryBoss < LevelData/Block 31-60/Level/Day 60
Axe < Weapon Data/Enemy/Enemy_island_armadillo < LevelData/Block 61-90/Level/Day 62
MortarRocket ScarabBomb < Weapon Data/Enemy/Enemy_Ground_Scarab < LevelData/Block 61-90/Level/Day 64
AcidBomb < Weapon Data/Enemy/Enemy_island_mummy < LevelData/Block 61-90/Level/Day 66
MagneticSun < Weapon Data/Enemy/Enemy_Ground_Sungun < LevelData/Block 61-90/Level/Day 67
RoboBomb < Weapon Data/Enemy/Enemy_Ground_Eraser < LevelData/Block 61-90/Level/Day 68
BulletPierce MegaRocket < Weapon Data/Enemy/Enemy_island_gunlayer < LevelData/Block 61-90/Level/Day 69
FireStream < Weapon Data/Enemy/EnemyBossSandFortress < LevelData/Block 61-90/Level/Day 70
SelfDirectedRocket < Weapon Data/Enemy/Enemy_Island_Ghost < LevelData/Block 61-90/Level/Day 73
Rocket < Weapon Data/Enemy/Enemy_Plane_Kamikaze < LevelData/Block 61-90/Level/Day 79
ExplosionBarrel < Weapon Data/Enemy/Enemy_island_hummer < LevelData/Block 61-90/Level/Day 84
HomingMissile NuclearRocket < Weapon Data/Enemy/Enemy_Island_MRLS < LevelData/Block 61-90/Level/Day 87
BigFireball BigSteel Bullet < Weapon Data/Enemy/EnemyBossLightCruiser < LevelData/Block 61-90/Level/Day 90
TankHarpoonDouble TankHarpoonExplosive < Model/Garage/Weapons/Ballista < Model/Garage/Goods
TankHarpoonFire TankHarpoonSimple < Model/Garage/Weapons/Ballista < Model/Garage/Goods
TankBerta TankBertaHardened TankBomb TankEnergeticBall < Model/Garage/Weapons/Cannon < Model/Garage/Goods
TankSpike TankSteel TankTesla < Model/Garage/Weapons/Cannon < Model/Garage/Goods
TankAcidBarrel TankMine TankMolotov TankStone < Model/Garage/Weapons/DoubleCatapult < Model/Garage/Goods
TM_Arrow < Prefabs/Tank/SubWeapons/ArrowGun < Model/Garage/SubWeapons/ArrowGun < Model/Garage/Goods
TankBullet < Prefabs/Tank/SubWeapons/MachineGun < Model/Garage/SubWeapons/MachineGun < Model/Garage/Goods
BombDelayed < Weapon Data/Enemy/EnemyBossTankSherman < Model/Tank Mode Endless Model
Arrow < Weapon Data/Enemy/Enemy_sentry < Model/Tank Mode Endless Model
MagicBall < Data/Pets/Magic < Prefabs/Managers/Data/PlayerPetsManager
PetStone < Data/Pets/Warrior < Prefabs/Managers/Data/PlayerPetsManager
Frozen < Data/TowerSpecialWeapons/IceCannon < Prefabs/Managers/GameData
LaserBomb < Data/TowerSpecialWeapons/LaserBombCannon < Prefabs/Managers/GameData
ArrowFire < Data/TowerWeapons/ArcherExplosive < Prefabs/Managers/GameData
TowerDart < Data/TowerWeapons/CannonDartThrower < Prefabs/Managers/GameData
TowerSteel < Data/TowerWeapons/CannonSimple < Prefabs/Managers/GameData
Grenade < Data/TowerWeapons/GrenadeLauncher < Prefabs/Managers/GameData
StoneRain < Prefabs/Skills/StoneRain < Data/Skills/StoneRain < Prefabs/Managers/Data/SkillsManager
RollingStone < Prefabs/Boosters/Boulder < Data/Boosters/Boulder < Data/Boosters/Catalogue
BundleOfEnergy < Prefabs/Projectiles/LaserBomb < Projectile data/LaserBomb < Data/TowerSpecialWeapons/LaserBombCannon < Prefabs/Managers/GameData
HarpoonAcid HarpoonDouble HarpoonExplosive < Weapon Data/Player/Ballista < Prefabs/Managers/GameData
HarpoonFire HarpoonPierce HarpoonSimple < Weapon Data/Player/Ballista < Prefabs/Managers/GameData
Berta BertaCluster BertaHardened Chain < Weapon Data/Player/Cannon < Prefabs/Managers/GameData
ClusterBuckshot EnergeticBall EnergeticBallFire SteelExplode < Weapon Data/Player/Cannon < Prefabs/Managers/GameData
AcidBarrel BlackHole Bomb BombMine < Weapon Data/Player/DoubleCatapult < Prefabs/Managers/GameData
Double FireStone Magnetic Molotov < Weapon Data/Player/DoubleCatapult < Prefabs/Managers/GameData
Steel Stone StoneSelfDirected Tesla < Weapon Data/Player/DoubleCatapult < Prefabs/Managers/GameData
BertaDouble RailShell RailShellExplosive < Weapon Data/Player/RailGun < Prefabs/Managers/GameData
PlayerRocket PlayerRocketCluster < Weapon Data/Player/RocketLauncher < Prefabs/Managers/GameData
PlayerRocketDetonating < Weapon Data/Player/RocketLauncher < Prefabs/Managers/GameData
Saw SawExplosive SawFire SawMobile < Weapon Data/Player/SawCatapult < Prefabs/Managers/GameData
)";

// Has the same form as the table above, with the prefab paths of units below Enemy/ on the left.
// The last file of a line is searched for the name before it, but nothing asks who uses that file:
// for CityBoss it is enough that Day 10 names it.
constexpr const char* bosses = R"(
BossFiveStages EnemyBossBigBallist EnemyBossHindenburg EnemyBossSawTower < Data/Endless/Enemies
FlySawBoss HelicopterBoss RectangleBoss SantaBoss < Data/Endless/Enemies
CityBoss < LevelData/Block 1-30/Level/Day 10
TankBoss < LevelData/Block 1-30/Level/Day 20
TrainBoss < LevelData/Block 1-30/Level/Day 30
EnemyBossTrojanHorse < LevelData/Block 31-60/Level/Day 35
BossCastle < LevelData/Block 31-60/Level/Day 40
EnemyBossGigaFan < LevelData/Block 31-60/Level/Day 45
DemoSantaBoss < LevelData/Block 31-60/Level/Day 49
RobotBoss < LevelData/Block 31-60/Level/Day 50
RipperBoss < LevelData/Block 31-60/Level/Day 55
LuxuryBoss < LevelData/Block 31-60/Level/Day 60
PortalBoss < LevelData/Block 61-90/Level/Day 65
EnemyBossSandFortress < LevelData/Block 61-90/Level/Day 70
EnemyBossDigger < LevelData/Block 61-90/Level/Day 75
DrillWormBoss < LevelData/Block 61-90/Level/Day 80
EnemyBossPyramide < LevelData/Block 61-90/Level/Day 85
EnemyBossLightCruiser < LevelData/Block 61-90/Level/Day 90
EnemyBossMobileFortress EnemyBossTank2 EnemyBossTank3 EnemyBossTankSherman < Model/Tank Mode Endless Model
EnemyBossTank3_Road < Model/TankModeLevels/Level 20
)";

using Names = std::set<std::string>;

// True if the file holds the name as a whole quoted text or as the last part of a quoted path. For
// Stone both 'Stone' and 'Projectiles/Stone' count, but 'PetStone' does not, as neither a quote
// nor a slash stands before the name. It searches plain text, so any member may hold the name. A
// file that cannot be opened reads as empty and gives false, so a wrong path in a table shows up
// as a missing name.
bool HoldsName(const std::string& file, const std::string& name) {
  std::ifstream stream(Content::Folder() / (file + ".json"));
  std::string text(std::istreambuf_iterator<char>(stream), {});
  return text.find('"' + name + '"') != std::string::npos || text.find('/' + name + '"') != std::string::npos;
}

// Whom the table leads to, with each of its steps checked.
Names MetBy(const std::string& table) {
  // Collects only the kinds on the left. The files on the way are checked but not returned, and a
  // kind that stands in two lines counts once.
  Names met;
  std::istringstream lines(table);
  for (std::string line; std::getline(lines, line);) {
    // The raw strings begin with a line break, so their first line is empty.
    if (line.empty()) continue;
    // In a line without ' < ' this is npos: the whole line is then taken as kinds and no step is
    // checked.
    size_t end = line.find(" < ");
    std::istringstream words(line.substr(0, end));
    // Kinds are parted by blanks and files by ' < '. A path may therefore hold blanks, as 'Weapon
    // Data/Enemy/Enemy_Plane' does, but the name of a kind may not.
    Names wanted{std::istream_iterator<std::string>(words), {}};
    met.insert(wanted.begin(), wanted.end());
    // For 'TM_Arrow < Prefabs/Tank/SubWeapons/ArrowGun < Model/Garage/SubWeapons/ArrowGun <
    // Model/Garage/Goods' the first round looks for TM_Arrow in the prefab, the second for
    // ArrowGun in the model, and the third for ArrowGun in Goods.
    while (end != std::string::npos) {
      // Steps over ' < ', which has 3 characters.
      size_t begin = end + 3;
      end = line.find(" < ", begin);
      std::string file = line.substr(begin, end == std::string::npos ? end : end - begin);
      // All kinds of a line must be in its first file, so only those that share a shooter can
      // share a line. A missing name does not end the walk, so one run shows each broken step.
      for (const std::string& name : wanted) EXPECT_TRUE(HoldsName(file, name)) << file << " has no " << name;
      // From here on a single name is wanted, the last part of the path: Data/Pets/Magic is looked
      // for as Magic. Without a slash rfind gives npos, and npos + 1 is 0, so the whole name would
      // stay.
      wanted = {file.substr(file.rfind('/') + 1)};
    }
  }
  return met;
}

// Both directions are needed. The first loop finds kinds that no line brings, the second finds
// lines whose kind is misspelt or gone.
void ExpectSame(const Names& met, const Names& all) {
  for (const std::string& name : all)
    EXPECT_TRUE(met.count(name)) << name << " is met nowhere: add who brings it, and where";
  for (const std::string& name : met) EXPECT_TRUE(all.count(name)) << name << " is no such kind";
}

TEST(Met, IsEveryProjectile) {
  Names all;
  for (const Ref<ProjectileData>& record : Content::LoadAll<ProjectileData>("Projectile data")) {
    // One that nobody fires borrows the template of another.
    Ref<SceneObject> made = Content::LoadTemplate("Projectiles/" + record->prefabPath);
    auto shot = made ? made->GetBelow<Logic::Projectile::BaseProjectile>(Inactive::Include) : nullptr;
    // A record whose template is missing or holds no projectile counts too, and so needs a line in
    // the table. Left out is only one whose template holds a projectile of another type.
    if (!shot || shot->projectileType == record->prefabType) all.insert(ToText(record->prefabType));
  }
  ExpectSame(MetBy(shots), all);
}

TEST(Met, IsEveryBoss) {
  // Put in by hand, so its line in the table is accepted whether or not the loop finds it.
  Names all{"DemoSantaBoss"};  // it only passes by
  for (const Ref<WeaponData>& record : Content::LoadAll<WeaponData>("Weapon Data/Enemy")) {
    Ref<SceneObject> unit = Content::LoadTemplate("Enemy/" + record->prefabPath);
    auto weapon = unit ? unit->GetBelow<Logic::Weapon::WeaponGeneric>(Inactive::Include) : nullptr;
    // What makes a boss is the ability on the weapon in its template, not its name. Unlike in the
    // test above, a record without a template or weapon is passed over. The set holds prefab
    // paths, so records that share a template count as one boss, and the table must use that path.
    if (weapon && std::ranges::count(weapon->weaponSpecialAbilities, WeaponSpecialAbilities::IsBoss))
      all.insert(record->prefabPath);
  }
  ExpectSame(MetBy(bosses), all);
}
}  // namespace

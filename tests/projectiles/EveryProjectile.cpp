#include <set>

#include "game/combat/repel/RepelSettings.h"
#include "game/core/Tags.h"
#include "game/data/records/weapon/ProjectileData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/projectiles/rockets/RocketProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Search.h"
#include "tests/abilities/SkillUser.h"
#include "tests/combat/CombatTest.h"

namespace {
class EveryProjectile : public CombatTest {
 protected:
  // Kinds that nobody fires have a record of their own, but the template of another.
  static bool Borrows(const ProjectileData& record) {
    const auto& catalogue = *Logic::Global::ProjectileController::instance;
    ProjectileType made = catalogue.GetPrefabByType(record.prefabType)->Get<BaseProjectile>()->projectileType;
    return made != record.prefabType && catalogue[made]->prefabPath == record.prefabPath;
  }
  // One that has returned by itself is back at once; the others come to lie, and are cleared away.
  void FlyAtWall(Ref<BaseProjectile> projectile, WeaponPart& wall) {
    constexpr float speed = 60, health = 100000;
    wall.SetCurrentHealth(health);
    Park(projectile, {-20, 0});
    Ref<SpriteRenderer> picture = projectile->GetBelow<SpriteRenderer>();
    EXPECT_TRUE(picture && picture->Enabled() && picture->sprite) << "it is seen on its launcher";
    float forwards = projectile->Get<Logic::Projectile::RocketProjectile>() ? -1 : 1;
    projectile->Shoot({forwards * speed * projectile->GetBody()->Mass(), 0}, true);
    Wait(0.15f);
    EXPECT_GT(projectile->transform.Position().x, -17) << "it flies";
    Wait(1.5f);
    EXPECT_LT(wall.CurrentComponentHealth(), health - 1) << "it hurts the wall, and more than a scratch";
    if (projectile && !projectile->IsInPool()) Wait(8);
    if (!projectile) return;  // a spear belongs to no pool
    EXPECT_TRUE(projectile->IsInPool() && !projectile->object.IsActive()) << "it returns";
  }
  // Where it is after a moment, and how it is turned.
  static std::pair<Vector2, float> Fly(BaseProjectile& projectile) {
    projectile.Shoot(Vector2{30, 20} * projectile.GetBody()->Mass(), true);
    Wait(0.3f);
    return {projectile.transform.Position(), projectile.transform.Angle()};
  }
};
}  // namespace

TEST_F(EveryProjectile, FliesHurtsAWallReturnsAndDoesItAgain) {
  Physics::gravity = {0, -9.81f};
  SceneObject& ground = SceneObject::Create("Ground");
  ground.SetTag(Tags::Ground);
  ground.SetLayer(Layers::Number("Ground"));
  ground.transform.SetPosition({0, -12});
  ground.Add<BoxCollider>().SetSize({200, 4});

  for (Ref<ProjectileData> record : Content::LoadAll<ProjectileData>("Projectile data")) {
    if (record->prefabType == ProjectileType::FireStream) continue;  // it stays with its owner
    if (record->prefabType == ProjectileType::FrozenVortex || record->prefabType == ProjectileType::RocketCircling)
      continue;                                                               // only the enemy can aim them
    if (record->prefabType == ProjectileType::PlayerRocketCluster) continue;  // it keeps its own pace
    if (record->prefabType == ProjectileType::MortarClusterBuckshot)
      continue;                                                      // it bursts where its arc begins to fall
    if (record->prefabType == ProjectileType::ScarabBomb) continue;  // it is rolled, and only the tower sets it off
    if (record->prefabType == ProjectileType::StoneRain || record->prefabType == ProjectileType::RollingStone)
      continue;  // a skill brings them
    if (Borrows(*record)) continue;
    SCOPED_TRACE(ToText(record->prefabType));
    EXPECT_TRUE(record->GetProjectileSprite());
    Ref<SimpleWeaponGeneric> unit = MakeUnit({{0, 5}}, {4, 30});
    Ref<BaseProjectile> projectile = Load(record->prefabType, {-20, 0});
    EXPECT_EQ(projectile->projectileType, record->prefabType);
    for (int flight = 0; flight < 2 && projectile; flight++) FlyAtWall(projectile, *unit->weaponParts.front());
    Destroy(Ref<SceneObject>(unit->object));
    if (projectile) Destroy(Ref<SceneObject>(projectile->object));
    Wait(0.1f);
  }
}

TEST_F(EveryProjectile, FliesAsNewWhateverHasBefallenIt) {
  using Mishap = std::pair<const char*, std::function<void(BaseProjectile&)>>;
  WeaponPart& wood = *MakeUnit({{0, 15}})->weaponParts.front();
  const std::vector<Mishap> mishaps = {
      {"frost", [](BaseProjectile& one) { one.SetFrozen(3); }},
      {"a shield of ice", [](BaseProjectile& one) { one.ProjectileFrozenFullShieldReaction(); }},
      {"a magnet", [](BaseProjectile& one) { one.DeactivateAllLogic(); }},
      {"a rotor", [](BaseProjectile& one) { one.Repel(Logic::Projectile::RepelSettings::Repel2()); }},
      {"armour", [](BaseProjectile& one) { one.ArmorRicochet(true); }},
      {"wood", [&](BaseProjectile& one) { one.ProjectileCatapultReaction(wood); }}};
  for (Ref<ProjectileData> record : Content::LoadAll<ProjectileData>("Projectile data")) {
    if (record->prefabType == ProjectileType::RocketCircling || record->prefabType == ProjectileType::RollingStone)
      continue;  // the one's way is chance, the other is no shot
    Ref<BaseProjectile> projectile = Load(record->prefabType, {-20, 0});
    auto [place, angle] = Fly(*projectile);
    for (const auto& [name, mishap] : mishaps) {
      SCOPED_TRACE(ToText(record->prefabType) + " after " + name);
      if (!projectile) break;  // one that belongs to no pool
      mishap(*projectile);
      projectile->ReturnToPool();
      Wait(0.1f);
      if (!projectile) break;
      Park(projectile, {-20, 0});
      auto [placeNow, angleNow] = Fly(*projectile);
      EXPECT_LT(Distance(placeNow, place), 0.3f);
      EXPECT_LT(std::fabs(DeltaAngle(angleNow, angle)), 5);
    }
    if (projectile) Destroy(Ref<SceneObject>(projectile->object));
  }
}

// The world slows down, the player's shots do not, nor does whatever flies with them.
TEST_F(EveryProjectile, OfThePlayerKeepsItsPaceInSlowMotion) {
  Physics::gravity = {0, -9.81f};
  std::set<ProjectileType> arsenal;
  for (Ref<WeaponData> gun : Content::LoadAll<WeaponData>("Weapon Data/Player"))
    arsenal.insert(gun->GetAvailableTypes().begin(), gun->GetAvailableTypes().end());
  arsenal.erase(ProjectileType::PlayerRocketCluster);    // its way is chance
  arsenal.erase(ProjectileType::MortarClusterBuckshot);  // it bursts a step sooner or later
  constexpr float wayOfAStep = 0.8f;                     // a second may begin before or after one
  auto fly = [](Ref<BaseProjectile> shot) {
    float forwards = shot->Get<Logic::Projectile::RocketProjectile>() ? -1 : 1;
    shot->Shoot(Vector2{30 * forwards, 20} * shot->GetBody()->Mass(), true);
    Wait(1);
    std::vector<Vector2> places;
    for (const auto& flying : FindAll<BaseProjectile>()) {
      if (flying->IsLaunched()) places.push_back(flying->transform.Position());
      Destroy(Ref<SceneObject>(flying->object));
    }
    Wait(0.1f);
    return places;
  };
  for (ProjectileType type : arsenal) {
    SCOPED_TRACE(ToText(type));
    std::vector<Vector2> usual = fly(Load(type, {-20, 0}));
    auto skill = SkillUser::Use("TimeSlower", nullptr, {{SkillUpgradeTarget::Duration, "", 9}});
    std::vector<Vector2> slow = fly(Load(type, {-20, 0}));
    skill->DeactivateSkill();
    Wait(0.1f);
    ASSERT_EQ(slow.size(), usual.size());
    for (size_t i = 0; i < slow.size(); i++) EXPECT_LT(Distance(slow[i], usual[i]), wayOfAStep) << i;
  }
}

TEST_F(EveryProjectile, HasARecordAndATemplate) {
  auto catalogue = Logic::Global::ProjectileController::instance;
  catalogue->FillLinkArray();
  for (ProjectileType type : ValuesOf<ProjectileType>())
    EXPECT_EQ(!catalogue->LinkOnObject.at(static_cast<size_t>(type)), type == ProjectileType::None) << ToText(type);
}

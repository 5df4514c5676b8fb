/*
 * Checks that hits are found, counted, shown and reported the right number of times. Touch or
 * DetectObject gives a stone its contact directly where timing matters, while fast shots, hit
 * effects and the repeat run go through real physics. A stone's plain hit costs 10, and most of
 * the expected health values follow from that. Kill events arrive through global listeners that
 * write into static members, so the test that uses them clears these first.
 */
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/repel/ProjectileRepeller.h"
#include "game/core/events/GameEventType.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/object/Search.h"
#include "tests/combat/CombatTest.h"

namespace {
class Hits : public CombatTest {
 protected:
  static inline std::vector<int> multiKills;
  static inline int kills;
  static void OnMultiKill(const Hashtable& message) { multiKills.push_back(message.Get<int>("amount")); }
  static void OnKilled(const Hashtable&) { kills++; }
};
}  // namespace

// It bounces off within a single physics step, wherever in that step it arrives.
TEST_F(Hits, OfFastShotsAreNeverLost) {
  WeaponPart& wall = *MakeUnit({{0, 0}}, {1, 6})->weaponParts.front();
  for (ProjectileType type : {ProjectileType::Stone, ProjectileType::Steel}) {
    Ref<BaseProjectile> shot = Load(type, {});
    for (float speed : {30.0f, 90.0f, 120.0f, 200.0f})
      for (int i = 0; i < 20; i++) {
        // Far more than the shots can take, so the wall survives every round. Near a million a
        // float still resolves steps of 0.0625, enough for a hit to show.
        wall.SetCurrentHealth(1e6f);
        // Moves the start back by twentieths of the way covered in one physics step, so the 20
        // shots arrive at 20 different moments within a step.
        Park(shot, {-10 - static_cast<float>(i) / 20 * speed * Time::step, 0});
        shot->Shoot({speed * 10, 0}, true);
        // Time for 20 units at this speed, about twice the way to the wall.
        Wait(20 / speed);
        EXPECT_LT(wall.CurrentComponentHealth(), 1e6f) << ToText(type) << " at " << speed << ", place " << i;
        shot->ReturnToPool();
      }
  }
}

// Else a good shot looks like a miss.
TEST_F(Hits, ThatBreakNothingShowOnWhatTheyHurt) {
  using enum WeaponPartMaterial;
  // An invulnerable part has nothing to show, so its expected name is empty and the check for a
  // visible effect is skipped by looking at the first character.
  for (auto [material, isHard, shown, other] : {std::tuple{Wood, false, "WoodHit(Clone)", "SawMetalHit(Clone)"},
                                                {Metal, false, "SawMetalHit(Clone)", "WoodHit(Clone)"},
                                                {Wood, true, "", "WoodHit(Clone)"}}) {
    auto isSeen = [](const std::string& effect) {
      for (const Ref<ParticleSystem>& each : FindAll<ParticleSystem>())
        if (each->object.Name() == effect) return true;
      return false;
    };
    WeaponPart& wall = *MakeUnit({{0, 0}}, {1, 6})->weaponParts.front();
    wall.partMaterial = material;
    wall.isInvulnerability = isHard;
    // Enough to outlive the hit, since the test is about hits that do not break the part.
    wall.SetCurrentHealth(1000);
    Load(ProjectileType::Stone, {-5, 0})->Shoot({600, 0}, true);
    Wait(0.3f);
    EXPECT_TRUE(!*shown || isSeen(shown)) << ToText(material);
    EXPECT_FALSE(isSeen(other)) << ToText(material);
    // The effect has to be gone before the next case: WoodHit is expected in the first and
    // forbidden in the other two.
    Wait(2);
    Destroy(Ref<SceneObject>(wall.WeaponBase()->object));
    Wait(0.1f);
  }
}

// A repeat after 0.5 seconds is ignored and leaves 90, one after 1.1 seconds counts and leaves 80.
TEST_F(Hits, CountOnceWithinASecond) {
  WeaponPart& part = *MakeUnit({{0, 15}})->weaponParts.front();
  for (auto [pause, hits] : {std::pair{0.5f, 1}, {1.1f, 2}}) {
    part.SetCurrentHealth(100);
    Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {-10, 0});
    stone->Shoot({100, 0}, true);
    Touch(*stone, part);
    Wait(pause);
    Touch(*stone, part);
    EXPECT_NEAR(part.CurrentComponentHealth(), 100 - 10 * hits, 0.1f) << pause;
  }
}

// One arrival can be noticed as a trigger and as a collision, in either order, and must cost 10
// just once. The damage has to come before the throw: once thrown back the stone counts as the
// AI's, and the blade is the AI's too.
TEST_F(Hits, HurtABladeBeforeItThrowsThemBack) {
  for (auto [first, second] : {std::pair{ContactSource::HitTrigger, ContactSource::HitCollision},
                               {ContactSource::HitCollision, ContactSource::HitTrigger}}) {
    WeaponPart& blade = *MakeUnit({{0, 15}})->weaponParts.front();
    blade.object.Add<Logic::Projectile::ProjectileRepeller>();
    Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {-10, 0});
    stone->Shoot({100, 0}, true);
    for (ContactSource touch : {first, second})
      stone->ContactsDetector->DetectObject(touch, *blade.Get<Collider>(), -1);
    EXPECT_NEAR(blade.CurrentComponentHealth(), 90, 0.1f) << ToText(first);
    EXPECT_LT(stone->GetBody()->Velocity().x, 0) << ToText(first);

    // Frost goes off there, and must not do so as the enemy's.
    Ref<BaseProjectile> frost = Load(ProjectileType::Frozen, {-10, 0});
    frost->Shoot({100, 0}, true);
    frost->ContactsDetector->DetectObject(first, *blade.Get<Collider>(), -1);
    EXPECT_EQ(frost->Side(), GameSide::Player1) << ToText(first);
  }
}

// The limbs share the health of one character, so a second limb and even a splash on a third
// change nothing within the second. After 1.1 seconds a limb that was touched before counts again,
// and 90 becomes 80.
TEST_F(Hits, HurtAStickmanOnceHoweverManyLimbsTheyReach) {
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{0, 15}}, {2, 2}, "CannonOperator");
  Logic::Character::CharacterBase& gunner = *unit->GetAllCharacters().front();
  std::vector<Ref<Logic::Character::CharacterPart>> limbs = gunner.GetAllBelow<Logic::Character::CharacterPart>();
  Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {-10, -12});
  stone->Shoot({100, 0}, true);
  Touch(*stone, *limbs[0]);
  Touch(*stone, *limbs[1]);
  EXPECT_NEAR(gunner.StickmanHP(), 90, 0.1f);
  // Switched on so that the splash could do damage, which makes the unchanged 90 below mean
  // something.
  stone->ContactsDetector->damagesData->SetTempHasSplashDamage(true);
  stone->ContactsDetector->DetectObject(ContactSource::Splash, *limbs[2]->Get<Collider>(), 0);
  EXPECT_NEAR(gunner.StickmanHP(), 90, 0.1f);
  Wait(1.1f);
  Touch(*stone, *limbs[1]);
  EXPECT_NEAR(gunner.StickmanHP(), 80, 0.1f);
}

// Six parts break but only three units die, so there are three kill events. The multikill event
// starts with the second unit of the same flight and carries the running total: 2, then 3.
TEST_F(Hits, ThatKillAreToldOnceForEachUnit) {
  EventManager::AddListener(GameEventType::ON_MULTIKILL_HAPPENED, &OnMultiKill);
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, &OnKilled);
  multiKills.clear();
  kills = 0;
  Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {-10, 0});
  stone->Shoot({100, 0}, true);
  for (float x : {0.0f, 5.0f, 10.0f}) {
    Ref<SimpleWeaponGeneric> unit = MakeUnit({{x, 15}, {x, 10}});
    for (const Ref<WeaponPart>& part : unit->weaponParts) {
      part->SetCurrentHealth(1);
      Touch(*stone, *part);
    }
    EXPECT_TRUE(unit->IsDestroyed());
  }
  EXPECT_EQ(kills, 3);
  EXPECT_EQ(multiKills, (std::vector{2, 3}));
}

// The splash has 10 * 2 = 20 to give and loses it evenly over the radius of 10: at 2 it is 16, at
// 5 it is 10. The part centred at 10.5 still reaches into the radius with its edge, so it gets the
// least share, a tenth, which is 2. The one at 13 is wholly outside and loses nothing.
TEST_F(Hits, BySplashFallOffToATenth) {
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{2, 0}, {0, 5}, {10.5f, 0}, {0, 13}});
  Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {0, 0});
  ProjectileContactsDetector& detector = *stone->ContactsDetector;
  detector.damagesData->SetTempHasSplashDamage(true);
  detector.damagesData->SetTempSplashRadius(10);
  detector.damagesData->SetTempSplashDamageMultiplier(2);
  detector.DetectObjectsInRadius({0, 0}, -5);
  Wait(0.2f);
  float losses[] = {16, 10, 2, 0};
  for (size_t i = 0; i < 4; i++)
    EXPECT_NEAR(unit->weaponParts[i]->CurrentComponentHealth(), 100 - losses[i], 0.01f) << i;
}

TEST_F(Hits, AreTheSameToTheLastDigitForTheSameSeed) {
  auto play = [this] {
    // Rebuilds the fixture so that both runs start from the same state. Taking it down first keeps
    // the calls paired, as the framework has already set it up once. Seed and gravity come
    // afterwards, so that setting up cannot change them.
    TearDown();
    SetUp();
    Random::Shared().Seed(7);
    Physics::gravity = {0, -9.81f};
    Ref<SimpleWeaponGeneric> unit = MakeUnit({{0, 20}, {0, 0}, {0, -2}, {2, -4}});
    std::vector<float> outcome;
    for (ProjectileType type : {ProjectileType::Axe, ProjectileType::Steel}) {
      Ref<BaseProjectile> shot = Load(type, {-12, 0});
      shot->Shoot({400, 30}, true);
      Wait(0.6f);
      outcome.insert(outcome.end(), {shot->transform.Position().x, shot->transform.Position().y});
    }
    for (const Ref<WeaponPart>& part : unit->weaponParts) outcome.push_back(part->CurrentComponentHealth());
    return outcome;
  };
  // The time left over since the last physics step would shift the steps against the frames, so
  // both runs start at 0. Without that, exact equality could not be expected.
  Time::sinceStep = 0;
  std::vector<float> first = play();
  Time::sinceStep = 0;
  EXPECT_EQ(play(), first);
}

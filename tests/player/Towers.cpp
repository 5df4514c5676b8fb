/*
 * Puts the player's tower through falls, shields, lasting effects, enemy throws and special
 * weapons, and swings the bay door of a separate keep. Blocks are picked by name or by their
 * critical flag, then hurt directly or by a projectile. The outcome is read from their health and
 * flags and from the shared InfoGameplayController and display. Effects that need time run during
 * Wait, so the lengths of the waits are part of what is expected.
 */
#include "game/abilities/shields/TowerShieldSkill.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/records/weapon/TowerSpecialWeaponData.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/StatisticController.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/specials/TowerSpecialWeapon.h"
#include "game/player/tower/specials/TowerSpecialWeaponController.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "tests/player/PlayerTest.h"

using Logic::Towers::TowerPart;

namespace {
class TowerTest : public PlayerTest {
 protected:
  Ref<TowerPart> Named(const char* name) const {
    return player->GetPlayerTower()->transform.Find(name)->Get<TowerPart>();
  }
  // Gives the first block whose flag matches, or null if none does; its caller dereferences the
  // result at once, so the tower needs a critical block.
  Ref<TowerPart> Block(bool isCritical) const {
    for (const Ref<TowerPart>& part : player->GetPlayerTower()->partsTower)
      if (part->isCriticlalPart == isCritical) return part;
    return nullptr;
  }
};
}  // namespace

TEST_F(TowerTest, ABlockFallsWithAllThatHeldItAndCanBeMended) {
  const auto& targets = InfoGameplayController::instance->towerParts;
  size_t standing = targets.size();
  // A hit of exactly the remaining health fells BlockB1, and BlockC1, which it held, comes down
  // too: two targets fewer.
  Named("BlockB1")->HitValueCheck(Named("BlockB1")->CurrentHealth(), false);
  EXPECT_TRUE(Named("BlockC1")->IsDestroyed);
  EXPECT_FALSE(Named("BlockC2")->IsDestroyed) << "the middle block still holds it";
  EXPECT_EQ(targets.size(), standing - 2);
  EXPECT_TRUE(display->ends.empty());

  // The 50 is a percentage: BlockB1 returns with half its maximum health, and one target is back.
  EventManager::RepairDestroyedTowerPart(50);
  EXPECT_FLOAT_EQ(Named("BlockB1")->CurrentHealth(), Named("BlockB1")->GetMaxHealthWithMultiplier() / 2);
  EXPECT_TRUE(Named("BlockC1")->IsDestroyed) << "one with each call";
  EXPECT_EQ(targets.size(), standing - 1);
}

TEST_F(TowerTest, OnlyAPenetratingHitPassesTheShield) {
  Ref<TowerPart> block = Named("BlockB1");
  float health = block->CurrentHealth();
  SceneObject::Create("Skill", player->GetPlayerTowerShieldPosition()).Add<Logic::Skills::TowerShieldSkill>();
  // The plain hit of 30 and the acid must both be stopped, so only the penetrating 20 is missing
  // at the end.
  block->HitValueCheck(30, false);
  block->SetAcid(2, 10);
  block->HitValueCheck(20, true);
  EXPECT_FALSE(block->isUnderAcid);
  EXPECT_FLOAT_EQ(block->CurrentHealth(), health - 20);
}

TEST_F(TowerTest, ABallInAJointHurtsBothItsBlocksOnce) {
  Ref<TowerPart> blocks[] = {Named("BlockB1"), Named("BlockC1")};
  auto& prefab = *Logic::Global::ProjectileController::instance->GetPrefabByType(ProjectileType::Steel);
  auto ball = Copy(prefab)->Get<Logic::Projectile::BaseProjectile>();
  ball->InitProjectileInPool(FindAny<Logic::Global::LevelProjectileControll>());
  ball->SpawnProjectileAtCatapult(GameSide::AI, SceneObject::Create("Muzzle").transform, 1);
  ball->Shoot({-100, 0}, true);
  // Hands both contacts to the detector directly, so the result does not hang on the ball's path.
  auto touchBoth = [&] {
    for (const Ref<TowerPart>& block : blocks)
      ball->ContactsDetector->DetectObject(ContactSource::HitTrigger, *block->Get<Collider>(), -1);
  };
  touchBoth();
  float left = blocks[0]->CurrentHealth();
  EXPECT_LT(left, blocks[0]->GetMaxHealthWithMultiplier());
  touchBoth();
  for (const Ref<TowerPart>& block : blocks) EXPECT_FLOAT_EQ(block->CurrentHealth(), left);
  // A block touched again at once is spared, but 0.2 seconds later the touch counts as a new hit.
  Wait(0.2f);
  touchBoth();
  EXPECT_LT(blocks[0]->CurrentHealth(), left) << "it came back";
}

TEST_F(TowerTest, AcidAndFrostRunTheirFirstDurationOut) {
  Ref<TowerPart> block = Named("BlockB1"), hidden = Named("BlockB3");
  float health = block->CurrentHealth();
  hidden->object.SetActive(false);
  hidden->SetFire(2, 10);
  EXPECT_FALSE(hidden->isUnderFire) << "nothing would put it out";
  // The second round asks for 9 seconds while the first effect still runs. Acid of 10 a second for
  // 2 seconds costs 20, and after 2.5 seconds both effects must be over, so the longer request may
  // not extend them.
  for (float duration : {2.0f, 9.0f}) {
    block->SetAcid(duration, 10);
    block->SetFrozen(duration);
  }
  Wait(2.5f);
  EXPECT_NEAR(block->CurrentHealth(), health - 20, 0.4f);
  EXPECT_FALSE(block->isUnderAcid || block->isFrozen);
}

TEST_F(TowerTest, FallsWithACriticalBlockAndLosesTheLevel) {
  Block(true)->HitValueCheck(1000, false);
  for (const Ref<TowerPart>& part : player->GetPlayerTower()->partsTower) EXPECT_TRUE(part->IsDestroyed);
  EXPECT_TRUE(player->weapon->IsDestroyed());
  EXPECT_TRUE(InfoGameplayController::instance->playerCharacters.empty());
  EXPECT_EQ(display->ends, std::vector{false});
  EXPECT_EQ(Logic::Global::StatisticController::Instance().LostCause(), LostCause::TowerKilled);
  Wait(3);
}

TEST_F(TowerTest, ASpecialWeaponThatIsSetUpAgainHasTheHealthOfItsUpgradeOnly) {
  // Static because the unary plus turns the lambda into a plain function pointer, which cannot
  // capture a local; hence the reset by hand.
  static int repairs;
  repairs = 0;
  EventManager::repairedTowerSpecial.Add(+[](int) { repairs++; });
  auto record = Content::Load<TowerSpecialWeaponData>("Data/TowerSpecialWeapons/Ballista");
  Logic::Towers::Tower& tower = *player->GetPlayerTower();
  auto& slot = player->object.Add<Logic::Towers::TowerSpecialWeaponController>();
  auto weapon = Copy(record->GetWeaponPrefab(), tower.transform)->Get<Logic::Towers::TowerSpecialWeapon>();
  float own = weapon->maxWeaponHP;
  // The weapon's own health was read before the first set-up, so a multiplier applied on top of an
  // earlier one would show here.
  for (int upgrade : {2, 1, 0}) {
    weapon->InitBonusSpecialWeapon(slot, 0, tower, record, upgrade);
    EXPECT_FLOAT_EQ(weapon->CurrentHealth(), own * record->GetWeaponHpMultiplierPerLevel(upgrade));
  }
  weapon->Repaired({weapon, {}});
  EXPECT_EQ(repairs, 1);
  EventManager::repairedTowerSpecial.Clear();
}

TEST_F(TowerTest, ABaysDoorThatIsPushedOpenSwingsBack) {
  Ref<SceneObject> keep = Copy(Content::LoadTemplate("Castles/Keep"), {0, 100, 0}, {});
  Ref<HingeJoint> hinge = keep->transform.Find("BayDoor")->Get<HingeJoint>();
  Wait(1);
  for (LimitState end : {LimitState::Lower, LimitState::Upper}) {
    hinge->motor = {end == LimitState::Upper ? 250.0f : -250.0f, 50000};
    Wait(2);
    ASSERT_EQ(hinge->AtLimit(), end);
    // 75 degrees lies between the two stops, so the door must first read Free and then be driven
    // back by the motor that still runs.
    hinge->transform.SetAngle(75);
    Wait(0.05f);
    ASSERT_EQ(hinge->AtLimit(), LimitState::Free);
    Wait(2);
    EXPECT_EQ(hinge->AtLimit(), end);
  }
}

TEST_F(TowerTest, ABaysDoorOpensThoughItIsPressedBackAtFirst) {
  Ref<SceneObject> keep = Copy(Content::LoadTemplate("Castles/Keep"), {0, 100, 0}, {});
  Ref<HingeJoint> hinge = keep->transform.Find("BayDoor")->Get<HingeJoint>();
  Wait(1);
  hinge->motor = {-250, 50000};
  Wait(0.05f);
  ASSERT_EQ(hinge->AtLimit(), LimitState::Free);
  hinge->transform.SetAngle(-5);
  Wait(2);
  EXPECT_EQ(hinge->AtLimit(), LimitState::Lower);
}

TEST_F(TowerTest, IsHurtByWhateverTheEnemyThrows) {
  Ref<TowerPart> block = Named("BlockC4");
  Transform& muzzle = SceneObject::Create("Muzzle").transform;
  muzzle.SetPosition(block->transform.Position() + Vector3{12, 0});
  auto& pools = *FindAny<Logic::Global::LevelProjectileControll>();
  // Damage follows speed within 5 either way, 25 giving 20 to 30, while a stone of the player's
  // own side does none.
  struct {
    GameSide side;
    float speed, least, most;
  } throws[] = {{GameSide::Player1, 40, 0, 0},
                {GameSide::AI, 25, 20, 30},
                {GameSide::AI, 40, 35, 45},
                {GameSide::AI, 59, 54, 64}};
  for (auto [side, speed, least, most] : throws) {
    float health = block->CurrentHealth();
    auto stone = pools.GetProjectileFromPlayerPool();
    stone->SpawnProjectileAtCatapult(side, muzzle, 1);
    // Rise and drop over the fixed 12 units both shrink with the square of the speed, so one
    // constant suits each throw: 40 gives an impulse of -400 and 42.5, 25 gives -250 and 68.
    stone->Shoot({-speed * 10, 1700 / speed}, false);  // so that it comes as high as it flies off
    Wait(1);
    float damage = health - block->CurrentHealth();
    EXPECT_GE(damage, least) << speed;
    EXPECT_LE(damage, most) << speed;
  }
}

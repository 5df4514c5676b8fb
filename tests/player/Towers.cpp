#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/StatisticController.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/player/PlayerTest.h"

using Logic::Towers::TowerPart;

namespace {
class TowerTest : public PlayerTest {
 protected:
  Ref<TowerPart> Block(bool isCritical) const {
    for (const Ref<TowerPart>& part : player->GetPlayerTower()->partsTower)
      if (part->isCriticlalPart == isCritical) return part;
    return nullptr;
  }
};
}  // namespace

TEST_F(TowerTest, BlocksCrackBeforeTheyFall) {
  Ref<TowerPart> block = Block(false);
  SpriteRenderer& shown = *block->Get<SpriteRenderer>();
  size_t standing = InfoGameplayController::instance->towerParts.size();
  Ref<Sprite> whole = shown.sprite;
  block->HitValueCheck(block->CurrentHealth() / 2, false);
  Ref<Sprite> cracked = shown.sprite;
  EXPECT_NE(cracked, whole);
  EXPECT_FALSE(block->IsDestroyed);

  block->HitValueCheck(block->CurrentHealth(), false);
  EXPECT_TRUE(block->IsDestroyed);
  EXPECT_NE(shown.sprite, cracked);
  EXPECT_EQ(InfoGameplayController::instance->towerParts.size(), standing - 1);
  EXPECT_TRUE(display->ends.empty()) << "the others still carry the catapult";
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

TEST_F(TowerTest, IsHurtByWhateverTheEnemyThrows) {
  Ref<TowerPart> block = player->GetPlayerTower()->partsTower[5];
  Transform& muzzle = SceneObject::Create("Muzzle").transform;
  muzzle.SetPosition(block->transform.Position() + Vector3{12, 0});
  auto& pools = *FindAny<Logic::Global::LevelProjectileControll>();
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
    stone->Shoot({-speed * 10, 1700 / speed}, false);  // so that it comes as high as it flies off
    Wait(1);
    float damage = health - block->CurrentHealth();
    EXPECT_GE(damage, least) << speed;
    EXPECT_LE(damage, most) << speed;
  }
}

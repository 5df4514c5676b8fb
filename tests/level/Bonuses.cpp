/*
 * Checks what flying bonuses pay, how long they hold up a win and how they shine. Each test makes
 * a bonus from its template and reports hits to it directly, without a shot having to fly.
 */
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/level/night/LightSprite.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/combat/CombatTest.h"

namespace {

class Bonuses : public CombatTest {
 protected:
  using BaseBonus = Logic::Additional::BaseBonus;

  // The template is found by the name of the type, and the type is set before Initialize runs. The
  // reference turns false once the bonus is destroyed.
  static Ref<BaseBonus> Send(BonusType type) {
    Ref<BaseBonus> bonus = Copy(Content::LoadTemplate("Bonuses/" + std::string(ToText(type))))->Get<BaseBonus>();
    bonus->type = type;
    bonus->Initialize(0);
    return bonus;
  }
  static int Earned() { return Logic::Global::StatisticController::Instance().CoinsValueInLevel(); }
};

}  // namespace

TEST_F(Bonuses, AnAirShipPaysAtTheThirdShotOfThePlayersThatIsANewOne) {
  int before = Earned();
  Ref<BaseBonus> ship = Send(BonusType::AirShip);
  Ref<BaseProjectile> first = Load(ProjectileType::Steel, {-40, 0});
  // The same shot twice, one from the AI's side and one hit without a shot are not enough to be
  // paid. The next new shot of the player brings 500.
  ship->OnProjectileHit(first);
  ship->OnProjectileHit(first);
  ship->OnProjectileHit(Load(ProjectileType::Steel, {-40, 0}, GameSide::AI));
  ship->OnProjectileHit(nullptr);
  EXPECT_EQ(Earned(), before);
  ship->OnProjectileHit(Load(ProjectileType::Steel, {-40, 0}));
  EXPECT_EQ(Earned(), before + 500);
  Wait(0.1f);
  EXPECT_FALSE(ship);
}

TEST_F(Bonuses, AWinWaitsForTheLastOfTwo) {
  Ref<BaseBonus> crow = Send(BonusType::Crow), eagle = Send(BonusType::Eagle);
  // The crow is hit while the eagle flies on, so the flag must stay set until the eagle has left
  // too.
  crow->OnProjectileHit(nullptr);
  Wait(0.1f);
  EXPECT_TRUE(InfoGameplayController::instance->isBirdOnScreen);
  Wait(9);
  EXPECT_FALSE(eagle);
  EXPECT_FALSE(InfoGameplayController::instance->isBirdOnScreen);
}

TEST_F(Bonuses, AnAirShipShinesAtNightInTheColourOfWhatItCarries) {
  Ref<Lumbrel::LightSprite> light = Send(BonusType::AirShip)->GetBelow<Lumbrel::LightSprite>();
  ASSERT_TRUE(light);
  EXPECT_EQ(light->Get<SpriteRenderer>()->color, (Color{1, 0.7f, 0, 1}));
}

/*
 * Checks the timing behind lasting damage: how a second start combines with a running effect, how
 * ticks are paced, and which materials burn. The crate declared here supplies just the health and
 * material that the fire receiver needs.
 */
#include "game/combat/damage/IDamagedEntity.h"
#include "game/combat/dot/DotDamageReceiver.h"
#include "game/combat/dot/Electriciable.h"
#include "tests/combat/CombatTest.h"

namespace {
class BurnableCrate : public Component, public IDamagedEntity, public IHasMaterial {
  FIELDS(BurnableCrate, Component)

  float health = 100;
  WeaponPartMaterial madeOf = WeaponPartMaterial::Wood;
  float Health() const override { return health; }
  void OnHitOutside(float damage) override { health -= damage; }
  WeaponPartMaterial Material() const override { return madeOf; }
};
}  // namespace

class DamageOverTime : public CombatTest {};

TEST_F(DamageOverTime, ASecondStartCountsByItsRule) {
  using Rule = DotMultipleActivationType;
  // One second into a start of 3 comes one of 5. Ignored, it leaves 3 - 1 = 2; the longer of the
  // two leaves 5 - 1 = 4; the sum leaves 8 - 1 = 7.
  for (auto [rule, left] : {std::pair{Rule::Ignore, 2.0f}, {Rule::MaxDuration, 4.0f}, {Rule::AddDuration, 7.0f}}) {
    Electriciable shock(nullptr, {}, {}, rule);
    shock.TryStart(3);
    Wait(1);
    EXPECT_EQ(shock.TryStart(5), rule != Rule::Ignore);
    EXPECT_NEAR(shock.RemaningDuration(), left, 0.05f);
  }
}

TEST_F(DamageOverTime, ATimerCatchesUpOneTickAFrame) {
  int ticks = 0;
  float pace = 150;
  auto timer = TickTimer::StartNew(
      9, 1, [&] { return pace; }, false, [&](TickTimer::TickArgs tick) { ticks = tick.tickNumber; });
  // At a pace of 150 this frame is worth 2.5 ticks, but only one may fire. The next frame fires
  // another from the 1.5 left over, and with the pace at 0 the last half never becomes a tick.
  Loop::Frame(1 / 60.0f);
  EXPECT_EQ(ticks, 1);
  pace = 0;
  Wait(1);
  EXPECT_EQ(ticks, 2);
  timer->Stop();
}

TEST_F(DamageOverTime, FireSparesStoneAndDoesNotStack) {
  for (auto [material, left] : {std::pair{WeaponPartMaterial::Wood, 90.0f}, {WeaponPartMaterial::Stone, 100.0f}}) {
    BurnableCrate& crate = SceneObject::Create("Crate").Add<BurnableCrate>();
    crate.madeOf = material;
    auto& fire = crate.object.Add<FireDotDamageReceiver>();
    fire.SetImposeEffect(1, 10);
    // Must be ignored while the first fire burns: wood loses 1 s at 10, which leaves 90, and stone
    // loses nothing.
    fire.SetImposeEffect(5, 50);
    Wait(2);
    EXPECT_NEAR(crate.health, left, 0.4f);
  }
}

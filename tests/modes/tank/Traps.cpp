/*
 * One trap is copied from its template, hit from outside and watched through its health, its parts
 * and the event it sends when it breaks. The fixture listens to that event and adds up the
 * rewards, so a second payment would show in the sum.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"
#include "game/modes/tank/traps/TankModeTrapDestroyedPart.h"
#include "runtime/object/Search.h"
#include "tests/modes/garage/ModeTest.h"

class TankTrap : public ModeTest {
 protected:
  void SetUp() override {
    ModeTest::SetUp();
    for (const char* manager : {"EventManager", "GameData"})
      Copy(*Content::LoadTemplate(std::string("Managers/") + manager));
    trap = Copy(Content::LoadTemplate("Traps/Trial"))->Get<TankModeGroundTrap>();
    EventManager::AddListener(GameEventType::ON_TANK_TRAP_DESTROYED, this, &TankTrap::OnBroken);
  }
  void TearDown() override {
    // The listener is bound to this fixture, so it has to go before the fixture does.
    EventManager::RemoveListener(GameEventType::ON_TANK_TRAP_DESTROYED, this, &TankTrap::OnBroken);
    ModeTest::TearDown();
  }
  void OnBroken(const Hashtable& args) { paid += args.Get<int>("kill-reward"); }

  Ref<TankModeGroundTrap> trap;
  int paid = 0;
};

TEST_F(TankTrap, TakesTheNearestUpgradeThatItHas) {
  // A wish below the range gives the lowest upgrade, with 30 health; 9 is beyond the range and
  // gives the same 60 as upgrade 1.
  for (auto [wanted, health] : {std::pair(-1, 30), {1, 60}, {9, 60}}) {
    trap->SetUpgrade(wanted);
    trap->Initialize();
    EXPECT_EQ(trap->Health(), health);
  }
}

TEST_F(TankTrap, BreaksAndPaysOnceAndItsDebrisIsClearedAway) {
  SceneObject &whole = trap->parts[0]->object, &debris = trap->destroyedParts[0]->object;
  trap->OnHitOutside(29);
  EXPECT_TRUE(whole.IsActive() && !debris.IsActive());
  trap->OnHitOutside(1);
  // The trap is already broken by 29 + 1 = 30, so this hit must not pay a second time.
  trap->OnHitOutside(50);
  EXPECT_TRUE(!whole.IsActive() && debris.IsActive());
  EXPECT_EQ(paid, 4);
  for (int frame = 0; frame < 8 * 60; frame++) Loop::Frame(1 / 60.0f);
  // After eight seconds the debris may be destroyed or just switched off. The reference is tested
  // first, so that a destroyed part is not asked whether it is active.
  EXPECT_FALSE(trap->destroyedParts[0] && debris.IsActive());
}

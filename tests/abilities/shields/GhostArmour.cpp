/*
 * Tests an armour that turns the player's weapon into a ghost when a shot comes near or a laser
 * hits. The fixture puts the module on the first character and points it at the weapon, and
 * IsGhost reads the effect from there.
 */
#include "game/abilities/armour/GhostArmourModule.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/GameEventType.h"
#include "runtime/physics/colliders/Collider.h"
#include "tests/abilities/shields/ShieldTest.h"

// A ghost for 3 s, then 10 s of recharge.
class GhostArmourTest : public ShieldTest {
 protected:
  void SetUp() override {
    ShieldTest::SetUp();
    wearer = InfoGameplayController::instance->playerCharacters.front();
    auto& armour = wearer->object.Add<GhostArmourModule>();
    armour.characterBase = wearer;
    armour.parentObject = player->weapon->object;
    armour.radius = 10, armour.duration = 3, armour.recharge = 10;
  }
  static void HitByLaser() { EventManager::TriggerEvent(GameEventType::ON_WEAPONPART_LAZER_HIT); }
  // Either sign is enough, so expecting no ghost demands that the flag is cleared and the collider
  // is back on.
  bool IsGhost() const {
    return player->weapon->isGhostEffectActive || !player->weapon->weaponParts.front()->Get<Collider>()->Enabled();
  }

  Ref<Logic::Character::CharacterBase> wearer;
};

TEST_F(GhostArmourTest, ANearShotStartsItAndThenItRecharges) {
  FireAt(Vector2(wearer->transform.Position()) + Vector2{0, 7});
  // The shot starts 16 right and 7 up and is still 13.9 away here. It comes within 10 after about
  // 0.11 s.
  Wait(0.05f);
  EXPECT_FALSE(IsGhost());
  Wait(2.9f);
  EXPECT_TRUE(IsGhost());
  // Now at 12.45 s. The ghost ended near 3.1 s, so the recharge lasts until about 13.1 s, which
  // the next second passes.
  Wait(9.5f);
  HitByLaser();
  EXPECT_FALSE(IsGhost());
  Wait(1);
  HitByLaser();
  EXPECT_TRUE(IsGhost());
}

TEST_F(GhostArmourTest, RestsInFrostAndEndsWithTheTowerOrItsWearer) {
  wearer->SetIsFrozen(true);
  HitByLaser();
  EXPECT_FALSE(IsGhost());
  wearer->SetIsFrozen(false);
  HitByLaser();
  wearer->object.SetActive(false);
  EXPECT_FALSE(IsGhost());
  // Switching the wearer off also clears the recharge, as the next hit works at once.
  wearer->object.SetActive(true);
  HitByLaser();
  EXPECT_TRUE(IsGhost());
  EventManager::towerDestroy();
  EXPECT_FALSE(IsGhost());
}

/*
 * Tests skills that protect or mend the whole tower. Use copies a skill, initializes it with the
 * level's skill control and activates it; FireAtTower then sends a shot to the tower's shield
 * position, and the outcome shows in the shot's pool state, the tower's HasShield or the health of
 * its blocks.
 */
#include "game/abilities/shields/TowerShieldSkill.h"
#include "game/combat/part/WeaponPart.h"
#include "game/level/controllers/LevelSkillManager.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "tests/abilities/shields/ShieldTest.h"

class TowerShieldTest : public ShieldTest {
 protected:
  Ref<Logic::Skills::TowerShieldSkill> Use(const std::string& name) {
    auto skill = Copy(Content::LoadTemplate("Skills/" + name))->Get<Logic::Skills::TowerShieldSkill>();
    skill->InitializeSkill(FindAny<Logic::Global::ILevelSkillControl>(), 0);
    skill->ActivateSkill();
    Wait(0.4f);
    return skill;
  }
  // It ends within the shield, just before the tower.
  Ref<BaseProjectile> FireAtTower(int passes = 0) {
    // FireAt adds 16, so the shot starts 25 to the right and after 0.2 s would be 9 from the
    // shield's position.
    auto shot = FireAt(Vector2(player->GetPlayerTowerShieldPosition()->Position()) + Vector2{9, -2}, passes);
    Wait(0.2f);
    return shot;
  }
  static bool IsTowerShielded() { return InfoGameplayController::instance->playerTower->HasShield(); }
};

TEST_F(TowerShieldTest, APassGetsThroughAllButTheGodShield) {
  auto shield = Use("TowerShield");
  EXPECT_TRUE(FireAtTower()->IsInPool());
  EXPECT_FALSE(FireAtTower(1)->IsInPool());
  shield->DeactivateSkill();
  Use("GodShield");
  // The god shield does not show in HasShield, so its effect is seen in the shot alone: even five
  // passes do not help.
  EXPECT_FALSE(IsTowerShielded());
  EXPECT_TRUE(FireAtTower(5)->IsInPool());
}

TEST_F(TowerShieldTest, ASecondReplacesTheFirstAndBothSpareTheWeapon) {
  auto first = Use("TowerShield");
  auto second = Use("TowerShield");
  EXPECT_FALSE(first);
  // Use has already waited 0.4 s, so this ends 0.2 s before the second shield does. It must last
  // its full time although the first was removed early.
  Wait(second->skillDuration - 0.6f);
  EXPECT_TRUE(IsTowerShielded());
  Wait(1);
  EXPECT_FALSE(second || IsTowerShielded());
  for (const Ref<WeaponPart>& part : player->weapon->weaponParts) EXPECT_FALSE(part->IsDestroyed()) << part->Name();
}

TEST_F(TowerShieldTest, TheWeaponsShieldStandsAside) {
  Raise("Shields/BlueDome");
  Use("TowerShield");
  auto shot = FireAt(air);
  // Time for 24 units, to 8 beyond the dome's middle, so the raised dome has let the shot pass.
  Wait(0.3f);
  EXPECT_FALSE(shot->IsInPool());
}

TEST_F(TowerShieldTest, ARepairGivesEachBlockItsShareOfHealth) {
  auto block = InfoGameplayController::instance->playerTower->partsTower.front();
  float whole = block->GetHealth();
  block->HitValueCheck(whole * 0.6f, false);
  float hurt = block->GetHealth();
  auto repair = Copy(Content::LoadTemplate("Skills/WeaponRepair"))->Get<Logic::Skills::SkillBase>();
  // Upgrade values are handed over before the skill is initialized and used.
  repair->SetupUpgradeTargets({{SkillUpgradeTarget::Percent, "", 25}});
  repair->InitializeSkill(FindAny<Logic::Global::ILevelSkillControl>(), 0);
  repair->ActivateSkill();
  Wait(1);
  // The share is a quarter of the whole health, not of what was lost: a block at 40 of 100 ends at
  // 65.
  EXPECT_NEAR(block->GetHealth(), hurt + whole * 0.25f, 0.01f);
}

TEST_F(TowerShieldTest, ThePortalDropsAShotFromAboveAndLosesNone) {
  auto portal = Use("Portal");
  auto shot = FireAtTower();
  EXPECT_FALSE(shot->object.IsActive());
  Wait(0.5f);
  EXPECT_EQ(shot->Side(), GameSide::Player1);
  EXPECT_GT(shot->transform.Position().y, 10);
  EXPECT_LT(shot->GetBody()->Velocity().y, -49);

  shot = FireAtTower();
  // The shot is inside the portal when it closes. It must still come out and finish its flight,
  // and the portal's helper objects must be gone too.
  portal->DeactivateSkill();
  Wait(1.3f);
  EXPECT_TRUE(shot->IsInPool());
  EXPECT_FALSE(SceneObject::FindInScenes("Exit") || SceneObject::FindInScenes("Drop"));
}

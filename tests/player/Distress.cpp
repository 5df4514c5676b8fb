/*
 * Checks the warning signs on the player's launcher: smoke at the damaged part nearest to its end,
 * and stars for a gunner low on health. Each step sets a share of full health, waits three frames
 * for the signs to follow and reads which particle systems emit. Health stays as set from step to
 * step, so the order of the steps matters.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "tests/player/PlayerTest.h"

namespace {
using Distress = PlayerTest;
}

TEST_F(Distress, ShowsWhereTheWeaponIsNearestToItsEnd) {
  Transform& launcher = player->weapon->transform;
  Transform& smoke = *launcher.Find("Distress");
  auto leave = [&](const char* part, float share) {
    Ref<WeaponPart> hurt = launcher.Find(part)->Get<WeaponPart>();
    hurt->SetCurrentHealth(share * hurt->GetMaxHealthWithMultiplier());
  };
  struct {
    const char* part;
    float left;
    const char* where;
    const char* signs;
  } steps[] = {{"Face", 0.1f, "", ""},  // it may fall
               {"Arm", 0.5f, "Arm", "Smoke"},
               {"Hull", 0.2f, "Hull", "SmokeFumesSparks"},
               {"Hull", 0.9f, "Arm", "Smoke"},
               {"Arm", 1, "", ""}};
  for (const auto& [part, left, where, signs] : steps) {
    leave(part, left);
    Wait(0.05f);
    std::string shown;
    // Joins the names in the order they are found, so the expected text depends on that order.
    for (const Ref<ParticleSystem>& sign : smoke.GetAllBelow<ParticleSystem>())
      if (sign->emitting) shown += sign->Name();
    EXPECT_EQ(shown, signs) << part << " " << left;
    EXPECT_TRUE(!*where || Distance(smoke.Position(), launcher.Find(where)->Position()) < 0.1f) << part << " " << left;
  }
}

TEST_F(Distress, ShowsAGunnerWhoIsAboutToFall) {
  Ref<Logic::Character::CharacterBase> gunner = InfoGameplayController::instance->playerCharacters.at(0);
  Ref<ParticleSystem> stars = player->weapon->transform.Find("Distress/Stars")->Get<ParticleSystem>();
  // The last value repeats the first, to see that the stars go out again.
  for (auto [left, isShown] : {std::pair{0.9f, false}, {0.3f, true}, {0.9f, false}}) {
    gunner->SetStickmanHP(left * gunner->stickmanMaxHP);
    Wait(0.05f);
    EXPECT_EQ(stars->emitting, isShown) << left;
  }
}

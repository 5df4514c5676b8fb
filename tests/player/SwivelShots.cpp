/*
 * Runs the same checks over launchers that turn to aim, each picked by the number saved as the
 * selected weapon. They fire along the dots, clear their own deck, and are lost once without
 * counting a loaded shot. Two smaller groups check the force bar and a frozen gunner. The weapon
 * is chosen in the constructor, because the level reads it while SetUp loads the scene.
 */
#include "game/characters/CharacterBase.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/level/props/CannonShootForceIndicator.h"
#include "game/level/statistics/StatisticController.h"
#include "tests/player/PlayerTest.h"

namespace {
// By its place among the player's weapons.
class CannonAndBallista : public PlayerTest, public testing::WithParamInterface<int> {
 protected:
  CannonAndBallista() { Saved::SetInt("SelectedWeapon", GetParam()); }
};
// A type of its own, as are the other groups, so that it can have its own list of weapons.
class LauncherWithForceBar : public CannonAndBallista {};
class LauncherOfTwoMen : public CannonAndBallista {};
}  // namespace

INSTANTIATE_TEST_SUITE_P(Launchers, CannonAndBallista, testing::Values(1, 2, 7, 9, 10, 11));

TEST_P(CannonAndBallista, FiresThroughTheDots) {
  // Makes sure that the number chose no catapult, whose stone would be looked for on the arm.
  ASSERT_FALSE(player->transform.Find("Launcher/Arm"));
  // Nine flights for each weapon, from steeply down to almost straight up.
  for (float pull : {1.0f, 4.0f, 9.0f})
    for (float angle : {-60.0f, 20.0f, 85.0f}) ExpectFlightThroughTheDots(pull, angle);
}

TEST_P(CannonAndBallista, ClearsItsDeckAtTheLowestAim) {
  Pull(9, -60);
  Wait(0.5f);
  // Held from before the shot, so the same object can be followed after it has left.
  Ref<SceneObject> shot = InfoGameplayController::instance->projectile;
  Vector2 muzzle = shot->transform.Position();
  LetGo();
  Wait(0.15f);
  EXPECT_TRUE(shot->IsActive());
  // After nine frames the shot must be well ahead of the muzzle and below it, which it could not
  // be if the deck had stopped it.
  EXPECT_GT(shot->transform.Position().x, muzzle.x + 5);
  EXPECT_LT(shot->transform.Position().y, muzzle.y);
}

TEST_P(CannonAndBallista, IsLostOnceAndWhatWasLoadedIsNoShot) {
  Pull(5);
  // The weapon breaks while the finger still aims. Lifting it afterwards must neither fire nor end
  // the level a second time.
  player->weapon->DestroyAllWeaponPart();
  LetGo();
  Wait(1);
  EXPECT_EQ(display->ends, std::vector{false});
  EXPECT_TRUE(Dots().empty());
  EXPECT_EQ(Logic::Global::StatisticController::Instance().numberOfShellsInLevel, 0);
}

INSTANTIATE_TEST_SUITE_P(Launchers, LauncherWithForceBar, testing::Values(2, 4, 5));

TEST_P(LauncherWithForceBar, ShowsTheForceOnlyWhileAFingerAims) {
  SceneObject& bar = player->GetBelow<CannonShootForceIndicator>(Inactive::Include)->object;
  EXPECT_FALSE(bar.IsActive());
  Pull(5);
  EXPECT_TRUE(bar.IsActive());
  Input::Cancel(0);
  Wait(0.1f);
  EXPECT_FALSE(bar.IsActive());
  // A change of projectile with no finger down must not bring the bar back.
  EventManager::projectileChanged();
  EXPECT_FALSE(bar.IsActive());
  Pull(5);
  EXPECT_TRUE(bar.IsActive());
  LetGo();
  EXPECT_FALSE(bar.IsActive());
}

INSTANTIATE_TEST_SUITE_P(RailGun, LauncherOfTwoMen, testing::Values(10));

TEST_P(LauncherOfTwoMen, AimsAgainOnceItsFrozenGunnerHasFallen) {
  Ref<Logic::Character::CharacterBase> gunner =
      dynamic_cast<ICharacterInWeapon&>(*player->weapon).GetAllCharacters().front();
  gunner->SetFrozen(GameConsts::frozenDuration, true);
  Pull(5);
  EXPECT_TRUE(Dots().empty());
  LetGo();
  // He falls while frozen. The wait outlasts the freeze by a second, and by then the launcher must
  // be usable again without him.
  gunner->CharacteKilled();
  Wait(GameConsts::frozenDuration + 1);
  Pull(5);
  EXPECT_FALSE(Dots().empty());
}

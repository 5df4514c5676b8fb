/*
 * Checks the owl cards, the puzzles and secret levels they open, and the comics that interrupt the
 * game. The secret level tests put a whole state into the manager with OverrideData(), act on it,
 * and then look at the getters, the JSON file or a fresh LoadJSon(). The comics tests let scene
 * time pass with Wait() and watch the time scale, the audible music and the marks for what was
 * watched. Both managers are reached through a shared instance, so each test sets the state it
 * depends on.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/LevelData.h"
#include "game/data/tuning/GameConsts.h"
#include "game/meta/progression/comics/ComicsManager.h"
#include "game/meta/progression/comics/UIComics.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/content/Content.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/text/Format.h"
#include "runtime/time/Time.h"
#include "tests/ExpectError.h"
#include "tests/storage/FullDisk.h"
#include "tests/ui/UiTest.h"

namespace {
class SecretLevels : public UiTest {
 protected:
  static SecretLevelManager& Secrets() { return SecretLevelManager::Instance(); }
  static std::string File() { return Saved::Folder() + "/SecretLevelData.json"; }
};

TEST_F(SecretLevels, KeepSurplusCardsAndOfferTheLastPuzzleAgain) {
  Secrets().OverrideData(SlotsContainer{
      .isPuzzleComplete = true, .indexSecretLevel = 2, .cardsValue = 20, .levelsCardCollected = {{{30, 1, 1}}}});
  Secrets().SetSlotContainer({0, 1}, {1, 0});
  Secrets().DecrementValueCard();
  Secrets().SecretLevelComplete();
  // The stored index has moved on to 3, as the file below shows, yet the getter still answers 2:
  // past the end, the last puzzle is offered again. Of the 20 cards 5 stay, since a puzzle costs
  // 15.
  EXPECT_EQ(Secrets().GetIndexSecretLevel(), 2);
  // The file is read directly below, so whatever is still waiting to be written has to reach the
  // disk first.
  Saved::Rest();
  EXPECT_EQ(SaveFile::Read(File()),
            R"({"isPuzzleComplete":false,"indexSecretLevel":3,"cardsValue":5,"indexInArray":[],"indexPuzzle":[],)"
            R"("levelsCardCollected":null})"
            "\n");
}

TEST_F(SecretLevels, CountNoMoreOwlsThanADayHas) {
  Secrets().OverrideData(SlotsContainer{.levelsCardCollected = {{{30, 2, 1}}}});
  EXPECT_FALSE(Secrets().CheckLevelCardCollected(30));
  // A level without an entry gives a single space instead of a count.
  EXPECT_EQ(Secrets().GetLevelCardsCollected(31), " ");
  // One of the two owls is already counted, so the first call goes from 1 to 2 and the second has
  // to leave it at 2.
  Secrets().LevelCardIncrement(30);
  Secrets().LevelCardIncrement(30);
  Secrets().LoadJSon();
  EXPECT_TRUE(Secrets().CheckLevelCardCollected(30));
  EXPECT_EQ(Secrets().SlotsContainer().levelsCardCollected->at(0).currentLevelCardCollected, 2);
}

// Whoever has shot fifteen owls for one earns more there than on the day that brings the last of them.
TEST_F(SecretLevels, PayMoreThanTheDayThatOpensThem) {
  InitController& game = *InitController::instance;
  int cards = 0, day = 0;
  // The index starts at 0 and the level files at 1, hence the + 1. Cards add up over all secrets
  // and are not reset, so surplus from one counts for the next: at fifteen each, the second opens
  // at 30 in total. Because day++ has already moved on, day - 1 is the day that brought the last
  // card needed.
  for (int secret = 1; secret <= Secrets().GetIndexLastSecretLevel() + 1; secret++) {
    while (cards < secret * GameConsts::needCardsForOpenSecretLevel) cards += game.GetLevelCardCollected(day++);
    int gold = 0;
    for (const LevelWave& wave :
         Content::Load<LevelData>(Format("LevelData/SecretLevels/SecretLevel {0}", secret))->waves)
      for (const LevelWaveCatapult& enemy : wave.enemyInWave) gold += enemy.PriceCheck();
    EXPECT_GT(gold, InitController::GetLevelDataByIndex(day - 1)->MinGoldForLevel.Value()) << secret;
  }
}

TEST_F(SecretLevels, KeepACardThatIsWonOnAFullDisk) {
  ExpectError("can't be saved");
  {
    FullDisk disk;
    Secrets().IncrementValueCard();
    EXPECT_FALSE(Saved::Rest());
  }
  // With room on the disk again, saving another value must also bring out the card whose write
  // failed. The empty override then clears the memory, so the 1 read afterwards can only come from
  // the file.
  Saved::SetInt("Room", 1);
  Saved::Open(std::string(Saved::Folder()));
  Secrets().OverrideData({});
  Secrets().LoadJSon();
  EXPECT_EQ(Secrets().GetCardsValue(), 1);
  EXPECT_TRUE(SaveFile::Read(File()));
}

TEST_F(SecretLevels, EachHaveALevelAndAShuffleOfAllPieces) {
  int number = 0;
  for (SecretLevel puzzle : Secrets().SecretLevelsData().secretLevel) {
    EXPECT_TRUE(Content::Load<LevelData>("LevelData/SecretLevels/SecretLevel " + std::to_string(++number)));
    // Pieces in rising order are a solved puzzle, which would leave the player nothing to do.
    EXPECT_FALSE(std::ranges::is_sorted(puzzle.slotIndex));
    // A set drops repeats, so a size of 15 means fifteen different pieces.
    EXPECT_EQ(std::set(puzzle.slotIndex.begin(), puzzle.slotIndex.end()).size(), 15u);
  }
}

TEST_F(SecretLevels, AreOpenAfterAKillBetweenTheLastSwapAndItsReward) {
  std::vector<int> inOrder;
  for (int piece = 0; piece < 15; piece++) inOrder.push_back(piece);
  // Every piece is in its place but the puzzle is not marked complete, which is the state a kill
  // leaves behind. Opening the scene has to finish the job and take the cards: 20 - 15 = 5.
  Secrets().OverrideData(SlotsContainer{.cardsValue = 20, .indexInArray = inOrder, .indexPuzzle = inOrder});
  Scenes::LoadNow("PuzzleScene");
  Wait(0.1f);
  EXPECT_TRUE(Secrets().IsPuzzleComplete());
  EXPECT_EQ(Secrets().GetCardsValue(), 5);
}

class Comics : public UiTest {
 protected:
  static ComicsManager& Story() { return ComicsManager::Instance(); }
};

TEST_F(Comics, HoldTheGameUntilTheyEndAndComeOnce) {
  ASSERT_TRUE(Story().TryShowComicsInLevel(39));
  Wait(5);
  EXPECT_TRUE(Story().IsPlaying());
  EXPECT_EQ(Time::scale, 0);
  Wait(8);
  EXPECT_FALSE(Story().IsPlaying() || FindAny<UIComics>());
  EXPECT_EQ(Time::scale, 1);
  EXPECT_FALSE(Story().TryShowComicsInLevel(39));
}

TEST_F(Comics, PlayTheirMusicAloneAndOnlyToWhoWantsAny) {
  for (bool wanted : {true, true, false}) {  // the first time, the game's own does not play yet
    Logic::Global::DataManager::instance->SaveMusicState(wanted);
    // Counts only looping sources with a volume above 0, so one-shot sounds and muted music do not
    // matter. Sources that share a name fall together in the set.
    auto playing = [] {
      std::set<std::string> names;
      for (const auto& source : FindAll<AudioSource>())
        if (source->IsPlaying() && source->volume > 0 && source->loop) names.insert(source->Name());
      return names;
    };
    Story().ShowComics(ComicsStoryType::DesertIntroduction, true);
    Wait(3);
    EXPECT_EQ(playing(), wanted ? std::set<std::string>{"Music"} : std::set<std::string>{});
    Wait(14);
    EXPECT_FALSE(FindAny<UIComics>());
    EXPECT_EQ(playing(), wanted ? std::set<std::string>{"Music: Background"} : std::set<std::string>{});
  }
}

TEST_F(Comics, LetTheGameGoOnWhenASignInCutsTheOpeningShort) {
  Story().ShowComics(ComicsStoryType::PreIntro, true);
  // Progress is raised before the event is triggered, so that its listeners already find a player
  // beyond the opening.
  Logic::Global::DataManager::instance->LastOpenedLevel = 3;
  EventManager::TriggerEvent(GameEventType::ON_GAME_SAVE_PROGRESS_CHOISED);
  Wait(6);
  EXPECT_FALSE(Story().IsPlaying());
  EXPECT_EQ(Time::scale, 1);
}

TEST_F(Comics, TakeTheirMarksFromASavedGame) {
  Story().ComicsWatched(ComicsStoryType::AutumnEnd);
  // The loaded marks replace the present ones instead of joining them, so AutumnEnd, watched a
  // line earlier, is forgotten.
  Story().OverrideData(ComicsSaveContainer{{{1, 1}}});
  EXPECT_TRUE(Story().IsComicsAlreadyPlayed(ComicsStoryType::DesertIntroduction));
  EXPECT_FALSE(Story().IsComicsAlreadyPlayed(ComicsStoryType::AutumnEnd));
}
}  // namespace

/*
 * Plays the platform's game account on this machine. Best scores go through Saved, while the
 * progress of achievements is held in a map for this run only. A saved game is acknowledged, but
 * its bytes are not kept.
 */
#include <algorithm>

#include "runtime/canvas/graphics/Text.h"
#include "runtime/platform/StandIn.h"
#include "runtime/platform/StandInCard.h"
#include "runtime/platform/games/GameService.h"
#include "runtime/storage/Saved.h"

namespace {
// The stand-in "games". Everybody may sign in, and is alone on each leaderboard.
class LocalGames final : public GameService, public StandIn {
 public:
  LocalGames() : StandIn("games") {}

  void Activate() override { Note("activate"); }
  void Authenticate(std::function<void(bool, std::string)> answer) override {
    Note("authenticate");
    // The outcome is settled at the call and carried along, so a setting changed before the answer
    // comes doesn't alter it.
    Answer([answer, fails = Fails()] { answer(!fails, fails ? "the stand-in was told to fail" : ""); });
  }
  void ShowLeaderboard(const std::string& id) override {
    Note("leaderboard " + id);
    // A card that is still there is used again, with the new text.
    if (!card) card = StandInCard::Show("Leaderboard");
    if (card) card->subject->text = std::to_string(Saved::GetInt(BestKey(id)));
  }
  void ReportScore(const std::string& id, int64_t score) override {
    Note("score " + id + " " + std::to_string(score));
    // Only a higher score is stored: with a best of 500, another 500 changes nothing and 501
    // replaces it.
    if (!Fails() && score > Saved::GetInt(BestKey(id))) Saved::SetInt(BestKey(id), static_cast<int>(score));
  }
  void LoadAchievements(std::function<void(std::vector<Achievement>)> answer) override {
    // Lists just the achievements whose progress was reported in this run, so it is empty at
    // first.
    std::vector<Achievement> all;
    for (const auto& [id, percent] : progress) all.push_back({id, percent, percent >= 100});
    Answer([answer, all] { answer(all); });
  }
  void ReportProgress(const std::string& id, double percent, std::function<void(bool)> answer) override {
    Note("progress " + id);
    // An unknown id starts at 0, and progress never falls: 40 followed by 25 stays 40.
    if (!Fails()) progress[id] = std::max(progress[id], percent);
    Answer([answer, success = !Fails()] { answer(success); });
  }
  void Commit(const std::string& game, const SavedGameUpdate&, const std::string&,
              std::function<void(RequestStatus)> answer) override {
    Note("commit " + game);
    Answer([answer, fails = Fails()] { answer(fails ? RequestStatus::Failure : RequestStatus::Success); });
  }

 private:
  static std::string BestKey(const std::string& id) { return "StandIn_BestScore_" + id; }

  std::map<std::string, double> progress;
  Ref<StandInCard> card;
} localGames;
}  // namespace

GameService& GameService::Current() { return localGames; }

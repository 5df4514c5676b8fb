/*
 * Builds a tree that leads from the map page that happens to be open to an episode's nameplate.
 * Its three stages each look at the map's state when they are reached and fall back to a quarter
 * of a second's delay when their page is not showing. A player who starts on the default company's
 * episodes goes through all three, while one who is already on the tank's episodes skips to the
 * nameplate.
 */
#include "game/data/records/level/IslandCompany.h"
#include "game/meta/map/MainMapController.h"
#include "game/tutorials/scenarios/TutorialScenarioBase.h"

namespace GameTutorial::Scenarios::TankModeTutorials {

// Leads over the map to the tank's first level.
class TankModeEnterScenario : public TutorialScenarioBase {
 public:
  FIELDS(TankModeEnterScenario, TutorialScenarioBase)

  std::string TutorialName() const override { return "TankMode_Map"; }
  Tree::TutorialTree GetTutorialTree() override;
};

namespace {
using MapState = MainMapController::MapState;

// A missing map controller counts as showing no state, so the waits below keep waiting for it
// instead of failing.
bool MapShows(MapState state) {
  return MainMapController::instance && MainMapController::instance->CurrentMapState() == state;
}
bool ShowsIslands() { return MapShows(MapState::ISLANDS); }
bool ShowsEpisodes() { return MapShows(MapState::EPISODES); }
// The check for the episodes must come first, as it also proves that the controller exists before
// its company is read.
bool ShowsEpisodesOf(IslandCompany company) {
  return ShowsEpisodes() && MainMapController::instance->CurrentCompany() == company;
}

Routine WaitForIslands() { co_await Until(&ShowsIslands); }
Routine WaitForTankEpisodes() {
  co_await Until([] { return ShowsEpisodesOf(IslandCompany::Tank); });
}
}  // namespace

Tree::TutorialTree TankModeEnterScenario::GetTutorialTree() {
  constexpr const char *island = "TankMode_IslandSummer", *nameplate = "TankMode_EpisodeNameplate";
  // clang-format off
  return Begin().Sequence()
      .Routine(Tree::CommonBase::WaitForLoadingScreen)
      .Selector([] { return ShowsEpisodesOf(IslandCompany::Default); })
          .Sequence().Routine(WaitForIslands).End()
          .Delay(0.25f)
      .End()
      .Selector(ShowsIslands)
          .Sequence()
              .HighlightSceneObject({.FingerScale = 0.45f, .EventName = island}, {island})
              .Analytic(island)
              .Routine(WaitForTankEpisodes)
          .End()
          .Delay(0.25f)
      .End()
      .Selector(ShowsEpisodes)
          .Sequence()
              .HighlightSceneObject({.FingerScale = 0.45f, .EventName = nameplate, .LinkToObject = true}, {nameplate})
              .Analytic(nameplate)
          .End()
          .Delay(0.25f)
      .End()
  .End().Get();
  // clang-format on
}

}  // namespace GameTutorial::Scenarios::TankModeTutorials

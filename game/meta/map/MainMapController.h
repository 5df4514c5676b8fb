#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"
#include "runtime/time/Routine.h"

enum class IslandCompany : int;
class EpisodeContainer;
class MainMapBonusMarker;
class MainMapIsland;
class MainMapLoadNewLevelPlate;
class MainMapMarker;
class MapIslandData;
class Sprite;
namespace MainMap {
class UnderConstructionEpisode;
}

// Shows one island as a strip of episodes from left to right, and changes it for another. The strip ends in clouds
// when an island follows, and in the closing episode when none does.
class MainMapController : public Component {
 public:
  INNER_ENUM(MapState, ISLANDS, EPISODES, TRANSITION_EPISODES, TRANSITION_ISLANDS)

  static inline Ref<MainMapController> instance;
  static inline MapState lastMapState = MapState::ISLANDS;  // as the last map was left

  Ref<Sprite> darkModeMarkerLightOn, darkModeMarkerLightOff;
  int targetEpisodeCount = 18;  // the highest episode that a strip may show
  Ref<MainMapBonusMarker> bonusMarker;
  std::vector<Ref<MainMapIsland>> allSpawnedIslands;
  Ref<EpisodeContainer> lastEpisodeTemplate;
  Ref<MainMap::UnderConstructionEpisode> constructionEpisode;
  Ref<SceneObject> cloudsAtEnd;
  Ref<MainMapLoadNewLevelPlate> loadNewLevelPlate;
  FIELDS(MainMapController, Component, darkModeMarkerLightOn, darkModeMarkerLightOff, targetEpisodeCount, bonusMarker,
         allSpawnedIslands, lastEpisodeTemplate, constructionEpisode, cloudsAtEnd, loadNewLevelPlate)

  bool NextSeasonAvailable = false;

  MapState CurrentMapState() const { return MapState::EPISODES; }  // there is no view of all islands
  static bool IsMapStateEpisode() { return instance && instance->CurrentMapState() == MapState::EPISODES; }
  Ref<MapIslandData> CurrentIsland() const { return currentIsland; }
  IslandCompany CurrentCompany() const;
  int StarsValue() const { return starsValue; }
  Vector2 MapSize() const { return mapSize; }
  Vector2 ContainerSize() const { return containerSize; }  // of one episode
  const std::vector<Ref<Transform>>& LevelMarkers() const { return levelMarkers; }
  Ref<MainMapMarker> LastOpenedLevelMarker() const;

  void SeasonEnter(Ref<MapIslandData> islandData, bool clearOldEpisodes);  // behind the curtain
  void ForceEnterInEpisodes(Ref<MapIslandData> islandData);                // at once
  void LoadNextSeasonInner();
  void ClickBlockedIsland();

  virtual void SpawnSeasonEpisodes(Ref<MapIslandData> island);
  void InitEpisodes(Ref<MapIslandData> island);
  void AddMarkerPoints(const std::vector<Ref<SceneObject>>& points);
  void ClearOldEpisodes();
  void SetStarsValue();

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 protected:
  static std::string EpisodePath(IslandCompany company);  // all but the number
  static int EpisodesWithLevels(IslandCompany company);
  void SpawnEpisodes(const std::string& path, int first, int last);  // they count from 1
  void HideIslands();

  std::vector<Ref<EpisodeContainer>> allSpawnedEpisodes;

 private:
  static Ref<MapIslandData> IslandToOpen();
  static void CheckTutorials();
  void EndInClouds();
  void EndInClosingEpisode(Ref<MapIslandData> island);
  Routine SeasonEnterItself(Ref<MapIslandData> island, bool clearOldEpisodes);
  void RefreshStars();
  void BundleReadyForInstall() { bundleLoadingInProgress = true; }
  void BundleInstalled();

  static inline Ref<MapIslandData> islandShownLast;

  Ref<MapIslandData> currentIsland;
  RoutineHandle seasonChange;
  std::vector<Ref<Transform>> levelMarkers;
  Vector2 mapSize, containerSize;
  int starsValue = 0;
  bool bundleLoadingInProgress = false;
};

#pragma once
#include "game/data/records/level/GameSeason.h"
#include "runtime/object/SceneObject.h"

class BackgroundInteractiveData;
class Interactive;
class LevelData;

// Now and then something small happens in the land behind the fight. Each scene has its own place in each season.
class BackgroundInteractiveController : public Component {
 public:
  std::vector<Ref<Transform>> summerPositions, autumnPositions, winterPositions, springPositions, desertPositions;
  FIELDS(BackgroundInteractiveController, Component, summerPositions, autumnPositions, winterPositions, springPositions,
         desertPositions)

  void SetInteractiveObject(GameSeason season);
  std::vector<Ref<Interactive>> AvailableInteractives() const;  // in the present light
  void SpawnInteractive(int index);

  void OnStart() override;

 private:
  Routine Show();
  Ref<Transform> PlaceOf(const Interactive& scene) const;

  Ref<BackgroundInteractiveData> interactiveData;
  GameSeason currentSeason = GameSeason::Summer;
  Ref<LevelData> currentLevelData;
};

#pragma once
#include "game/data/records/level/GameSeason.h"
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"

class MapIslandData;
class Sprite;
class SpriteRenderer;

// The signpost at the end of a strip that promises new levels. It is dressed for the island that it stands on.
class MainMapLoadNewLevelPlate : public Component {
 public:
  struct SeasonSettings {
    Ref<MapIslandData> IslandData;
    GameSeason Season = GameSeason::Summer;
    Ref<Sprite> GrassSprite;
    bool StumpEnabled = false;
    Ref<Sprite> StumpSprite;
    bool UseOffset = false;
    Vector3 PlateOffset;
    RECORD(IslandData, Season, GrassSprite, StumpEnabled, StumpSprite, UseOffset, PlateOffset)
  };

  Ref<SpriteRenderer> grassLeft, grassRight, stump;
  std::vector<SeasonSettings> settings;
  FIELDS(MainMapLoadNewLevelPlate, Component, grassLeft, grassRight, stump, settings)

  void SetLoadNewLevelPlateSprite(Ref<MapIslandData> islandData);

  void OnCreated() override;

 private:
  Vector3 defaultPosition;
};

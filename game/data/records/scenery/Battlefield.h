#pragma once
#include "runtime/content/Asset.h"

enum class GameSeason : int;
class BackgroundInteractiveData;
class LevelData;
class SceneObject;
class Sprite;

// The drawings of a land that comes with the game. They take the place of summer's, which stand in the scenes.
class Battlefield : public Asset {
 public:
  Ref<Sprite> sky, sun, moon, hillsFar, hillsMiddle, hillsNear, ground;
  Ref<Sprite> sails;  // of a mill, where one stands
  Ref<Sprite> camp;   // the ground of the main menu
  std::vector<Ref<Sprite>> clouds, islands;
  Vector3 sunPlace, moonPlace;            // seen from the foot of the hills
  Ref<SceneObject> air;                   // what falls or drifts there in any weather
  Ref<BackgroundInteractiveData> scenes;  // in place of its season's
  FIELDS(Battlefield, Asset, sky, sun, moon, hillsFar, hillsMiddle, hillsNear, ground, sails, camp, clouds, islands,
         sunPlace, moonPlace, air, scenes)

  // Both give nothing for summer.
  static Ref<Battlefield> Of(GameSeason season);
  static Ref<Battlefield> Of(const LevelData& level);
  // What a piece of an island is called in every land: its drawing and its part, "Small/Turf".
  static std::string IslandName(const Sprite& piece);
  Ref<Sprite> IslandPiece(const std::string& name) const;  // may be missing
};

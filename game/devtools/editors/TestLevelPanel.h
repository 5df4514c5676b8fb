/*
 * Holds references to the controls that describe a test level, from its unit rows to its waves,
 * bonuses and obstacles, and has no logic of its own. The list of enemy names belongs to the
 * class, and the unit rows read it when their filter changes.
 */
#pragma once
#include "game/devtools/editors/TestUnitInformation.h"

class LevelData;
class Toggle;
class WeaponData;

namespace IngameDebug {

// The controls that describe a test level.
class TestLevelPanel : public Component {
 public:
  // Static, so a row needs no panel to read it. While it is empty, a filter finds no enemy to
  // exclude.
  static inline std::vector<std::string> loadedNames;  // of enemies

  std::vector<Ref<TestUnitInformation>> unitPanels;
  Ref<Slider> wavesSlider, bonusesCountSlider, obstaclesCountSlider;
  Ref<Text> wavesCaption, bonusesCountText, obstaclesCountText;
  bool hasUsedSecondUnit = false;
  Ref<Toggle> isStupid, haveEarthquake, haveFog, haveThunder, is9999Health;
  Ref<FilteredDropdown> bonusesTypeDropdown, bonusesRewardTypeDropdown, obstaclesTypeDropdown;
  Ref<LevelData> referenceLevel;
  std::vector<Ref<WeaponData>> loadedData;
  FIELDS(TestLevelPanel, Component, unitPanels, wavesSlider, bonusesCountSlider, obstaclesCountSlider, wavesCaption,
         bonusesCountText, obstaclesCountText, hasUsedSecondUnit, isStupid, haveEarthquake, haveFog, haveThunder,
         is9999Health, bonusesTypeDropdown, bonusesRewardTypeDropdown, obstaclesTypeDropdown, referenceLevel,
         loadedData)
};

// The same for the tank's road.
class TankModeTestLevelPanel : public TestLevelPanel {
  // Adds no fields, and shares the one loadedNames with the base class.
  FIELDS(TankModeTestLevelPanel, TestLevelPanel)
};

}  // namespace IngameDebug

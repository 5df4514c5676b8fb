/*
 * Describes one unit row of a test level: its controls, its filter options and the names that the
 * current filter leaves out. A change of filter builds excludedEnemies from scratch.
 */
#pragma once
#include "runtime/object/Component.h"

class Button;
class Dropdown;
class FilteredDropdown;
class InputField;
class Slider;
class Text;

namespace IngameDebug {

// A test level's row for one unit, with a filter that tells which enemies are not on offer.
class TestUnitInformation : public Component {
 public:
  // Compared as whole text with an enemy's addedInVersion, so "4.0" would not match "4.0.0".
  std::vector<std::string> filterVersions{"6.0.0", "4.1.0", "4.0.0", "3.0.2", "3.0.1", "3.0.0", "2.0.1", "1.0.0"};
  // Each word needs its own case in IsEnemyEqualType; a word unknown there matches no enemy.
  std::vector<std::string> filterTypes{"Island", "Ground", "Flying", "Secret"};
  Ref<Button> tabButton;
  Ref<FilteredDropdown> enemyList;
  Ref<Dropdown> filterList;
  Ref<Slider> upgrade, perMoment;
  Ref<Text> upgradeCaption, perMomentCaption;
  Ref<InputField> count;
  std::vector<std::string> excludedEnemies;
  FIELDS(TestUnitInformation, Component, filterVersions, filterTypes, tabButton, enemyList, filterList, upgrade,
         perMoment, upgradeCaption, perMomentCaption, count, excludedEnemies)

  void OnFilterChanged(int value);
  static bool IsEnemyEqualAddedInVersion(const std::string& enemyName, const std::string& version);
  static bool IsEnemyEqualType(const std::string& enemyName, const std::string& type);

  void OnCreated() override;
};

}  // namespace IngameDebug

/*
 * Fills a row's filter list and turns the chosen option into the names to leave out. OnCreated
 * builds the options and subscribes OnFilterChanged, which picks one of two tests and runs it over
 * TestLevelPanel::loadedNames. Names that fail the test go to excludedEnemies.
 */
#include "game/devtools/editors/TestUnitInformation.h"

#include "game/combat/controller/WeaponController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/devtools/editors/TestLevelPanel.h"
#include "game/devtools/widgets/FilteredDropdown.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/canvas/controls/Dropdown.h"
#include "runtime/content/Content.h"

namespace IngameDebug {

void TestUnitInformation::OnFilterChanged(int value) {
  excludedEnemies.clear();
  // Option 0 is the "Filter" heading: nothing is excluded.
  if (value == 0) return;
  excludedEnemies = {"All units", "None"};
  const std::string& wanted = filterList->Options().at(value);
  // The option's text picks the test: "4.0.0" is among filterVersions and compares versions, while
  // "Flying" is not and goes to the type test.
  auto matches = std::ranges::count(filterVersions, wanted) ? &IsEnemyEqualAddedInVersion : &IsEnemyEqualType;
  for (const std::string& name : TestLevelPanel::loadedNames)
    if (!matches(name, wanted)) excludedEnemies.push_back(name);
}

bool TestUnitInformation::IsEnemyEqualAddedInVersion(const std::string& enemyName, const std::string& version) {
  Ref<WeaponData> data = WeaponDataLoader::GetEnemyData(enemyName);
  // An enemy without data matches no version, so each version filter excludes it.
  return data && data->addedInVersion == version;
}

bool TestUnitInformation::IsEnemyEqualType(const std::string& enemyName, const std::string& type) {
  Ref<WeaponData> data = WeaponDataLoader::GetEnemyData(enemyName);
  if (!data) return false;
  // Answered from the name, before a template is loaded. The types below need a template with a
  // controller, and that includes "Secret".
  if (type == "Island") return FilteredDropdown::Normalize(enemyName).find("island") != std::string::npos;
  Ref<SceneObject> unit = Content::LoadTemplate("Enemy/" + data->prefabPath);
  Ref<WeaponController> controller = unit ? unit->Get<WeaponController>() : nullptr;
  if (!controller) return false;
  // A template runs no callbacks, so its controller has not looked for its weapon.
  if (!controller->weapon) controller->weapon = unit->GetBelow<Logic::Weapon::WeaponGeneric>(Inactive::Include);
  if (type == "Ground") return controller->CheckGroundWeapon();
  if (type == "Flying") return controller->CheckFlyingWeapon();
  return type == "Secret" && data->Name().find("Secret") != std::string::npos;
}

void TestUnitInformation::OnCreated() {
  // The heading must come first, as OnFilterChanged treats index 0 as no filter. With the default
  // lists, "6.0.0" is option 1 and "Island" is option 9.
  std::vector<std::string> options{"Filter"};
  options.insert(options.end(), filterVersions.begin(), filterVersions.end());
  options.insert(options.end(), filterTypes.begin(), filterTypes.end());
  filterList->SetOptions(options);
  filterList->object.SetActive(true);
  filterList->changed.Add(this, &Self::OnFilterChanged);
}

}  // namespace IngameDebug

/*
 * Places a copy of the lamp template for each upgrade reached, and drops the tower's lamp when its
 * block is destroyed. OnCreated picks the data, from the lending level if there is one and
 * otherwise from the player's own progress; OnStart picks the upgrade from the same source and
 * hands it to SetUpgrade. PlaceLamp then sets each copy up for night or fog. Without a lending
 * level, DarkModeManager must already exist.
 */
#include "game/core/events/EventManager.h"
#include "game/core/util/Logger.h"
#include "game/data/records/RecordArt.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/level/LevelView.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/night/DayNightController.h"
#include "game/level/night/Lamp.h"
#include "game/level/night/TowerLights.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/text/Format.h"

class PassiveLightingData;

// The player's lamps: the first hangs on his tower, and each upgrade puts one more into the field.
class PassiveLight : public Component {
 public:
  Ref<SceneObject> lamp;  // the template
  FIELDS(PassiveLight, Component, lamp)

  void SetUpgrade(int upgradeNumber);
  void DestroyTowerLamp();
  OPERATIONS(Component, DestroyTowerLamp)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  // False means that the sprite was not found, and ends the placing of further lamps.
  bool PlaceLamp(int index);

  Ref<PassiveLightingData> passiveLightData;
  // In order of upgrade; the first is the tower's, the one that DestroyTowerLamp drops.
  std::vector<Ref<SceneObject>> lamps;
};

void PassiveLight::OnCreated() {
  Ref<BonusLevelData> lender = TowerLights::LendingLevel();
  passiveLightData =
      lender ? lender->passiveLightData : DarkModeManager::instance->passiveLightData.GetCurrentPassiveLightData();
  if (!passiveLightData) GameMessages::SendMessage("Cannot find PassiveLightData at ", true, false);
}

void PassiveLight::OnEnabled() { EventManager::towerPartWithLampDestroy.Add(this, &Self::DestroyTowerLamp); }
void PassiveLight::OnDisabled() { EventManager::towerPartWithLampDestroy.Remove(this, &Self::DestroyTowerLamp); }

void PassiveLight::OnStart() {
  Ref<BonusLevelData> lender = TowerLights::LendingLevel();
  // The lending level counts upgrades from one, SetUpgrade from zero: a 1 there becomes index 0,
  // one lamp.
  SetUpgrade(lender ? lender->passiveUpgrade - 1 : DarkModeManager::instance->passiveLightData.GetItemUpgrade());
}

// The number is the index of the last lamp, so 2 places three, and -1 places none. Lamps already
// placed are kept, and a second call would begin again at index 0.
void PassiveLight::SetUpgrade(int upgradeNumber) {
  if (!passiveLightData) return;
  if (upgradeNumber >= std::ssize(passiveLightData->passiveLights))
    return Dev::Logger::LogError("There is no such upgrade!");
  for (int i = 0; i <= upgradeNumber && lamp; i++)
    if (!PlaceLamp(i)) return;
}

bool PassiveLight::PlaceLamp(int index) {
  const PassiveLightingData& data = *passiveLightData;
  const PassiveLightingSetings& settings = data.passiveLights[index];
  Ref<SceneObject> placed = lamps.emplace_back(Copy(lamp, transform));
  // The first position is an offset on the tower, so that the lamp goes along with it; the others
  // are points of the view and have to be turned into world positions.
  if (index == 0)
    placed->transform.SetLocalPosition(settings.positionInScreen);
  else
    placed->transform.SetPosition(LevelView::ToWorld(settings.positionInScreen));

  Ref<Lamp> light = placed->Get<Lamp>();
  if (!light) return true;
  Ref<Sprite> sprite =
      RecordArt{data.isLoadedInBundle, data.bundleType}.Sheet("", settings.texturePath)[settings.spriteIndex];
  if (!sprite)
    Dev::Logger::LogError(FormatFixed("There is no such sprite for {0}[{1}]!", std::string(data.nameKey), index));
  else if (DayNightController::instance)
    light->SetLight(sprite, settings.radius, settings.color, settings.size);
  else
    light->SetAntiFogLight(sprite, settings.radius, settings.passiveLightFogReduction, settings.size);
  return static_cast<bool>(sprite);
}

// A block that is repaired may fall a second time; the lamp does not.
void PassiveLight::DestroyTowerLamp() {
  // The Body added below marks a lamp that has already been dropped.
  if (lamps.empty() || !lamps.front() || lamps.front()->Get<Body>()) return;
  SceneObject& first = *lamps.front();
  first.SetLayer(Layers::Number("PartLayer 2"));
  first.SetTag("Debris");  // the ground reports what falls on it without a tag
  first.transform.SetParent(nullptr);
  first.Add<Body>();
  Rect shape = first.Get<SpriteRenderer>()->sprite->Bounds();  // without one the lamp has failed to be placed
  BoxCollider& box = first.Add<BoxCollider>();
  // The box is centred on x = 0 and reaches only as far as the nearer side: a sprite from -0.5 to
  // 1.5 gets a width of 1, not 2.
  box.SetSize({2 * std::min(-shape.Min().x, shape.Max().x), shape.Size().y});  // it may lie on its bracket
  box.SetOffset({0, shape.Center().y});
}

// When bonus fliers cross the sky.
#include "game/level/LevelLogic.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"

namespace Logic::Global {

void LevelLogic::LoadBirdTemplates() {
  bonusBirdObjects.clear();
  for (BonusType type : {BonusType::Eagle, BonusType::Crow, BonusType::AirShip, BonusType::Owl})
    bonusBirdObjects.push_back(Content::LoadTemplate("Bonuses/" + std::string(ToText(type))));
}

float LevelLogic::GetBirdSpawnTime() { return Random::Shared().Range(30.0f, 120.0f); }

// Least form: none is sent yet.
Routine LevelLogic::BirdSpawn(BonusSpawnSettings) { co_return; }

}  // namespace Logic::Global

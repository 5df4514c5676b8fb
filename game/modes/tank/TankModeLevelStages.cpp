#include "game/core/events/EventManager.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/mesh/MeshStructure.h"
#include "runtime/graphics/Material.h"

// Least form: counts the stage as begun; the road goes on as it is.
void TankModeLevelLogic::EndEndlessLevelStage() {
  WasBossKilled = false;
  AnnounceWave();
}

void TankModeLevelLogic::AnnounceWave() {
  if (endlessModeLevelInitializer)
    EventManager::TriggerEvent(GameEventType::ON_ENDLESS_MODE_WAVE_STARTED,
                               {{"wave-number", endlessModeLevelInitializer->Wave()}});
}

void TankModeLevelLogic::SetUpGroundMaterialOffset(Vector2 offset) {
  constexpr float groundTile = 5;
  const auto& meshes = SpawnedLevel()->Terrain->mesh_structure->meshes;
  auto ground = std::ranges::find(meshes, "ground", &QuickTerrain2D::MeshGenerator::name);
  if (ground != meshes.end() && ground->material) AddOffset(*ground->material, offset / groundTile);
}

void TankModeLevelLogic::AddOffset(Material& material, Vector2 offset) {
  SetOffset(material, GetOffset(material) + offset);
}

void TankModeLevelLogic::SetOffset(Material& material, Vector2 offset) {
  material.SetTextureOffset({Repeat(offset.x, 1), Repeat(offset.y, 1)});
}

Vector2 TankModeLevelLogic::GetOffset(const Material& material) { return material.TextureOffset(); }

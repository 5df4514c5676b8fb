#pragma once
#include "game/modes/tankworld/terrain/mesh/MeshGenerator.h"
#include "runtime/content/Asset.h"

namespace QuickTerrain2D {

// The strips of which every block is made.
class MeshStructure : public Asset {
 public:
  std::vector<MeshGenerator> meshes;
  FIELDS(MeshStructure, Asset, meshes)

  void OnLoaded() override {
    if (meshes.empty()) meshes.emplace_back().name = "mesh 0";
  }
};

}  // namespace QuickTerrain2D

#pragma once
#include <climits>
#include <string>

namespace QuickTerrain2D {

// Where the meshes of the terrain are drawn among everything else.
struct RendererSettings {
  std::string SortingLayerName = "Default";
  int SortingOrder = INT_MIN;
  int SortingOrderForMaskRestorer = INT_MIN;
};

}  // namespace QuickTerrain2D

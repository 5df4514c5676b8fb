/*
 * Lays one joint mesh over the visible roads for as long as a window is open. Initialize makes the
 * object that draws it and subscribes to windows opening and closing; each event switches the
 * object and, if it is on, gathers the road meshes anew. Between events the mesh stays as it was
 * built.
 */
#include "game/modes/tankworld/levels/endless/TankModeLandscapeMaskRestorer.h"

#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/mesh/GeneratedMesh.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/renderers/MeshRenderer.h"

using QuickTerrain2D::QuickTerrain;

void TankModeLandscapeMaskRestorer::Initialize() {
  filterHolder = SceneObject::Create("TankModeLandscapeMaskRestorer");
  filterHolder->transform.SetPosition({0, 0, -10});
  renderer = filterHolder->Add<MeshRenderer>();
  renderer->material = Content::Load<Material>("Materials/Landscapes/RestoreMask");
  renderer->sortingLayer = QuickTerrain::rendererSettings.SortingLayerName;
  renderer->order = QuickTerrain::rendererSettings.SortingOrderForMaskRestorer;
  WindowManager::AnyOpened.Add(this, &TankModeLandscapeMaskRestorer::OnWindowsChanged);
  WindowManager::AnyClosed.Add(this, &TankModeLandscapeMaskRestorer::OnWindowsChanged);
}

void TankModeLandscapeMaskRestorer::Dispose() {
  // The subscriptions point at this object, so they must go before it does; the destructor calls
  // Dispose for that.
  WindowManager::AnyOpened.Remove(this, &TankModeLandscapeMaskRestorer::OnWindowsChanged);
  WindowManager::AnyClosed.Remove(this, &TankModeLandscapeMaskRestorer::OnWindowsChanged);
  // The handle is emptied as well, so a second Dispose finds nothing to destroy.
  if (filterHolder) Destroy(std::exchange(filterHolder, nullptr));
}

void TankModeLandscapeMaskRestorer::OnWindowsChanged(UIWindowManager::IWindow&) {
  if (!filterHolder) return;
  // Asks about all windows, not the one in the event, so closing one of two leaves the object on.
  filterHolder->SetActive(WindowManager::Utility::IsAnyWindowOpened());
  if (filterHolder->ActiveSelf()) RebuildMesh();
}

void TankModeLandscapeMaskRestorer::RebuildMesh() {
  std::vector<MeshRenderer::Corner>& corners = renderer->Reshape();
  corners.clear();
  renderer->triangles.clear();
  // Comes after the clearing, so that without a terrain no old road stays in the mesh.
  if (!QuickTerrain::Current) return;
  for (const auto& block : QuickTerrain::Current->VisibleBlocks()) {
    auto road = block->GetCachedMesh("road");
    if (!road) continue;
    auto first = static_cast<int>(corners.size());
    // Corner numbers are shifted to the joint list: after a block with 4 corners, the next block's
    // 0, 1, 2 become 4, 5, 6.
    for (int corner : road->MeshFilter()->triangles) renderer->triangles.push_back(first + corner);
    for (MeshRenderer::Corner corner : road->MeshFilter()->Corners()) {
      corner.place = road->transform.ToWorld(corner.place);
      corners.push_back(corner);
    }
  }
}

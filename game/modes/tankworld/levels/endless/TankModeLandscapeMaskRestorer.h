#pragma once
#include "runtime/object/Ref.h"

class MeshRenderer;
class SceneObject;
namespace UIWindowManager {
class IWindow;
}

// While a window is open, goes over the road once more with the material that gives it back its mask.
class TankModeLandscapeMaskRestorer {
 public:
  ~TankModeLandscapeMaskRestorer() { Dispose(); }

  void Initialize();
  void Dispose();

 private:
  void OnWindowsChanged(UIWindowManager::IWindow&);
  void RebuildMesh();

  Ref<SceneObject> filterHolder;
  Ref<MeshRenderer> renderer;  // holds the mesh too
};

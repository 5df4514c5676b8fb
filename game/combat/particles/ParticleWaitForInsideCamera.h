#pragma once
#include "game/core/pools/IPoolable.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/object/SceneObject.h"

class Camera;

// Holds the particles of its object back until all of their area is in view; then they play, with a sound.
class ParticleWaitForInsideCamera : public Component, public IPoolable {
 public:
  Rect localSpaceRect;
  PlaySoundSettings sfx;
  FIELDS(ParticleWaitForInsideCamera, Component, localSpaceRect, sfx)

  Rect LocalSpaceRect() const { return localSpaceRect; }
  Rect WorldSpaceRect() const;

  void InitOnGotFromPool() override;
  void OnFrame() override;

 private:
  Ref<Camera> camera;
};

#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/physics/joints/Joint.h"

// Wheels and links that scatter when their tank is lost, and are put together again for its next life.
class BreakawayTrack {
 public:
  void FallApart(const std::vector<Ref<SceneObject>>& wheels, const std::vector<Ref<SceneObject>>& links);
  void Mend();  // once the pieces are back in their places

 private:
  struct Piece {
    Ref<Body> body;
    int layer;
    float mass, spinDrag;
  };
  struct Pin {
    Ref<SceneObject> link;
    Ref<Body> holder;
    Vector2 anchor;
    bool useLimits;
    JointLimits limits;
  };
  void Loosen(Body& body);

  std::vector<Piece> pieces;
  std::vector<Pin> pins;
};

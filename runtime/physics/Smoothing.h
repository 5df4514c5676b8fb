#pragma once
#include "runtime/object/Transform.h"

// While it lives, moving bodies and all below them stand where they are drawn: between their last two physics steps,
// which come less often than frames. Only drawing may look at them then; before and after it everything stands as the
// last step left it.
class Smoothing {
 public:
  Smoothing();
  ~Smoothing();
  Smoothing(const Smoothing&) = delete;
  Smoothing& operator=(const Smoothing&) = delete;

  // Where a single thing is drawn, for whoever follows it.
  static Vector3 PlaceOf(const Transform& transform);

 private:
  struct Shifted {
    Transform* transform;
    Matrix stood;
    uint32_t changes;
  };
  void Shift(Transform& transform, const Matrix& way);
  static inline std::vector<Shifted> all;  // keeps its room from frame to frame
};

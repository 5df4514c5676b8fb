#pragma once
#include <climits>
#include <vector>

#include "runtime/math/Vector.h"
#include "runtime/object/Ref.h"

class Collider;

struct RayHit {
  Ref<Collider> collider;
  Vector2 place, normal;
  float distance = 0;
  explicit operator bool() const { return static_cast<bool>(collider); }
};

// What a query looks for: Physics::OverlapCircle(place, 3, {.layers = Layers::Mask({"Ground"})})
struct PhysicsFilter {
  int layers = ~(1 << 2);  // all but those that ask to be left out
  bool triggers = true;
  int most = INT_MAX;
};

// The world of bodies as a whole, and questions to it. They see what was moved or switched just before.
class Physics {
 public:
  static inline Vector2 gravity{0, -9.81f};
  static constexpr int velocityIterations = 8;

  static std::vector<Ref<Collider>> OverlapPoint(Vector2 place, const PhysicsFilter& filter = {});
  static std::vector<Ref<Collider>> OverlapCircle(Vector2 center, float radius, const PhysicsFilter& filter = {});
  // Into a list that is used again and again.
  static void OverlapCircle(Vector2 center, float radius, const PhysicsFilter& filter,
                            std::vector<Ref<Collider>>& found);
  static std::vector<Ref<Collider>> OverlapBox(Vector2 center, Vector2 size, float angle = 0,
                                               const PhysicsFilter& filter = {});
  static std::vector<Ref<Collider>> OverlapCapsule(Vector2 center, Vector2 size, bool lying = false, float angle = 0,
                                                   const PhysicsFilter& filter = {});
  static std::vector<Ref<Collider>> Overlap(const Collider& collider, const PhysicsFilter& filter = {});

  // The nearest, or all from near to far. One of length 0 finds what holds its start.
  static RayHit Ray(Vector2 from, Vector2 direction, float length = INFINITY, const PhysicsFilter& filter = {});
  static std::vector<RayHit> RayAll(Vector2 from, Vector2 direction, float length = INFINITY,
                                    const PhysicsFilter& filter = {});
  static RayHit Line(Vector2 from, Vector2 to, const PhysicsFilter& filter = {});
  static std::vector<RayHit> LineAll(Vector2 from, Vector2 to, const PhysicsFilter& filter = {});

  // Switches for all queries: whether triggers are found, and whether a ray finds what it starts in.
  static inline bool findsTriggers = true;
  static inline bool findsStart = true;
  // Sets one of them for as long as it lives: Physics::Setting setting(Physics::findsTriggers, false);
  class Setting {
   public:
    Setting(bool& which, bool value) : which(which), before(which) { which = value; }
    ~Setting() { which = before; }
    Setting(const Setting&) = delete;

   private:
    bool& which;
    bool before;
  };
};

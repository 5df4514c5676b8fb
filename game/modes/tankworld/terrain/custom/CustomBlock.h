#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Curve.h"

namespace QuickTerrain2D {

ENUM(ControlPointMode, broken = 0, aligned = 1, mirrored = 2)
// Whether an outline takes the place of the noise, rides on it, or is faded into it.
ENUM(InsertType, insert = 0, addition = 1, blend = 2)
// Which meshes follow an outline that rides on the noise or is faded into it.
ENUM(InsertLayer, both = 0, basic_only = 1, top_only = 2)

// A hand-made piece of ground, such as a ramp or the finish: a chain of Bézier arcs, and what stands on it.
class CustomBlock : public Component {
 public:
  static constexpr float block_width = 20;

  std::vector<Vector3> vs;  // an anchor, then two handles and an anchor for each arc
  std::vector<ControlPointMode> modes;
  int segments = 20;  // of each arc
  InsertType type = InsertType::insert;
  InsertType& insert_type = type;  // its name in content, where "type" is the class
  bool override_height = true;     // the next block is moved up or down to meet this one's end
  bool is_additional_landscape = true;
  InsertLayer insert_layer = InsertLayer::both;
  Curve blend_curve;  // the outline's weight along the block
  bool use_states = false;
  float state_slider = 0;
  std::vector<bool> states{false, false};
  std::vector<Vector3> vs0, vs1;
  bool hasProps = true;
  std::vector<Ref<SceneObject>> objects;
  FIELDS(CustomBlock, Component, vs, modes, segments, insert_type, override_height, is_additional_landscape,
         insert_layer, blend_curve, use_states, state_slider, states, vs0, vs1, hasProps, objects)

  int point_count() const { return static_cast<int>(vs.size()); }
  int arcs() const { return (point_count() - 1) / 3; }
  bool overrides_top() const { return type == InsertType::insert || insert_layer != InsertLayer::basic_only; }
  bool overrides_basic() const { return type == InsertType::insert || insert_layer != InsertLayer::top_only; }

  static Vector3 bezier(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t);
  Vector3 evaluate(float t) const;
  Vector3 evaluate_global(float t) const { return transform.ToWorld(evaluate(t)); }
  std::vector<Vector3> calculate_vertices() const;
  std::vector<Vector3> calculate_verices_global() const;

  // For tools that shape a block.
  Vector3 get_point(int i) const { return vs.at(i); }
  void set_point(int i, Vector3 point);
  ControlPointMode get_point_mode(int index) const { return modes.at((index + 1) / 3); }
  void set_point_mode(int i, ControlPointMode mode) { modes.at((i + 1) / 3) = mode; }
  void add_arc();
  void remove_arc();
  bool has_both_states() const { return states.at(0) && states.at(1); }
  void Reset();
  void OnValidate();

 private:
  void ForgetStates();
};

}  // namespace QuickTerrain2D

/*
 * Keeps the local place, rotation and scale as the truth and derives the world matrix from them
 * when it is asked for. Setters store a local value and call Changed, which marks the branch below
 * as out of date; the next ToWorld then runs FindWorld up the chain of parents. World setters
 * first turn their value into a local one by way of the parents. The tree itself is kept twice, as
 * parent pointers and as lists of siblings, and SetParent changes both together.
 */
#include "runtime/object/Transform.h"

#include <algorithm>

#include "runtime/Log.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/object/Poses.h"
#include "runtime/object/Scene.h"

namespace {
// Gives 0 for a scale of 0, where a division would give infinity or no number.
float Over(float value, float scale) { return scale == 0 ? 0 : value / scale; }
Vector3 Over(Vector3 value, Vector3 scale) {
  return {Over(value.x, scale.x), Over(value.y, scale.y), Over(value.z, scale.z)};
}

// A rotation as it is seen in a mirror: a parent with a negative x scale turns left into right.
Quaternion Mirrored(const Quaternion& rotation, Vector3 scale) {
  // With a scale of (-1, 1, 1) the y and z parts change sign, so a turn of 30 degrees about z
  // becomes one of -30. Doing it twice gives the first rotation back.
  float x = Sign(scale.x), y = Sign(scale.y), z = Sign(scale.z);
  return {rotation.x * y * z, rotation.y * x * z, rotation.z * x * y, rotation.w};
}

// Down the chain from the top: each parent takes its own share away.
Quaternion BelowParents(const Transform& parent, const Quaternion& rotation) {
  // Undoes Rotation step by step. Below a lone parent turned by 90 degrees about z with an x scale
  // of -1, a world turn of 120 leaves 30, which mirrored is -30; Rotation makes 90 + 30 = 120 of
  // it again.
  const Transform* above = parent.Above();
  Quaternion rest = above ? BelowParents(*above, rotation) : rotation;
  return Mirrored(parent.LocalRotation().Inverse() * rest, parent.LocalScale());
}

// Dividing angles by 360 again and again must not make 0.1 into 0.099998.
Vector3 Wrapped(Vector3 degrees) {
  auto wrap = [](float angle) { return angle >= 0 && angle < 360 ? angle : Repeat(angle, 360); };
  return {wrap(degrees.x), wrap(degrees.y), wrap(degrees.z)};
}

// One that is none would spread to all below, and end the program in the solver.
bool AreNumbers(const Transform& transform, Vector3 numbers) {
  if (std::isfinite(numbers.x) && std::isfinite(numbers.y) && std::isfinite(numbers.z)) return true;
  Log::Error("a place, angle or scale for '" + transform.Name() + "' is no number; it is left out");
  return false;
}
}  // namespace

const Type& Transform::StaticType() {
  static const Type& type = detail::RegisterClass<Transform>(&Component::StaticType());
  return type;
}

void Transform::FindWorld() const {
  // The columns are the local axes, scaled first and then turned: a scale of 2 in x and a turn of
  // 90 degrees about z make the first one (0, 2, 0). LocalPosition is virtual, so a derived class
  // can supply another place.
  Matrix own{localRotation * Vector3{localScale.x, 0, 0}, localRotation * Vector3{0, localScale.y, 0},
             localRotation * Vector3{0, 0, localScale.z}, LocalPosition()};
  // ToWorld brings the parents up to date first. So whenever this matrix is valid, those above it
  // are too, and the early return in Changed relies on that.
  world = parent ? parent->ToWorld() * own : own;
  outOfDate = false;
}

void Transform::Changed() {
  // All below one that is out of date are so too.
  if (outOfDate) return;
  outOfDate = true;
  // Counts steps from valid to out of date, not calls: two moves without a read of the matrix
  // between them add 1.
  changes++;
  Poses::Note(*this);
  for (Transform* child : children) child->Changed();
}

void Transform::SetLocalPosition(Vector3 place) {
  if (!AreNumbers(*this, place)) return;
  localPosition = place;
  Changed();
}

void Transform::SetPosition(Vector3 place) { SetLocalPosition(ParentToLocal(place)); }

void Transform::SetLocalRotation(const Quaternion& rotation) {
  // Rotation and angles are both worked out before either is stored, so a refused value leaves the
  // old pair, which still agrees.
  Quaternion next = rotation.Normalized();
  Vector3 angles = next.ToEuler();
  if (!AreNumbers(*this, angles)) return;
  localRotation = next;
  localAngles = angles;
  Changed();
}

Quaternion Transform::Rotation() const {
  Quaternion rotation = localRotation;
  // Goes from the object upwards, because a parent's mirroring applies to the whole rotation
  // gathered below it.
  for (const Transform* above = parent; above; above = above->parent)
    rotation = above->localRotation * Mirrored(rotation, above->localScale);
  return rotation;
}

void Transform::SetRotation(const Quaternion& rotation) {
  SetLocalRotation(parent ? BelowParents(*parent, rotation.Normalized()) : rotation);
}

// Without a parent the kept angles are read directly, since a way through the quaternion could
// give other angles for the same rotation.
Vector3 Transform::Angles() const { return parent ? Rotation().ToEuler() : LocalAngles(); }
void Transform::SetAngles(Vector3 degrees) {
  if (parent)
    SetRotation(Quaternion::Euler(degrees));
  else
    SetLocalAngles(degrees);
}
Vector3 Transform::LocalAngles() const { return Wrapped(localAngles); }
void Transform::SetLocalAngles(Vector3 degrees) {
  if (!AreNumbers(*this, degrees)) return;
  // Kept unwrapped: 450 stays 450 here, and LocalAngles wraps it on reading.
  localAngles = degrees;
  localRotation = Quaternion::Euler(degrees);
  Changed();
}
void Transform::SetAngle(float degrees) {
  Vector3 angles = Angles();
  SetAngles({angles.x, angles.y, degrees});
}

void Transform::SetLocalScale(Vector3 scale) {
  if (!AreNumbers(*this, scale)) return;
  localScale = scale;
  Changed();
}

// Measures the matrix columns along the unscaled world axes, which keeps the sign: below an
// unturned parent with an x scale of -2 the x result is -2, where a plain length would be 2.
Vector3 Transform::WorldScale() const {
  if (!parent) return localScale;
  const Matrix& matrix = ToWorld();
  Quaternion rotation = Rotation();
  return {Dot(matrix.x, rotation * Vector3{1, 0, 0}), Dot(matrix.y, rotation * Vector3{0, 1, 0}),
          Dot(matrix.z, rotation * Vector3{0, 0, 1})};
}

// One parent after the other, so that a scale of 0 costs only its own axis.
Vector3 Transform::ParentToLocal(Vector3 point) const { return parent ? parent->ToLocal(point) : point; }
Vector3 Transform::ToLocal(Vector3 point) const {
  // Takes off place, rotation and scale in the reverse order of FindWorld. At place (1, 0, 0) with
  // scale 2 and no turn, the point (5, 0, 0) becomes (2, 0, 0).
  return Over(localRotation.Inverse() * (ParentToLocal(point) - LocalPosition()), localScale);
}
Vector3 Transform::VectorToLocal(Vector3 vector) const {
  Vector3 above = parent ? parent->VectorToLocal(vector) : vector;
  return Over(localRotation.Inverse() * above, localScale);
}

void Transform::SetParent(Ref<Transform> newParent, bool keepWorldPose) {
  Transform* next = newParent.Get();
  if (next == parent) return;
  // Both refusals come before the first change, so a throw leaves the tree as it was. IsBelow
  // counts the object itself, so it can't become its own parent.
  if (next && next->IsBelow(*this)) throw std::invalid_argument(Name() + " can't stand below itself");
  if (object.IsTemplate()) throw std::invalid_argument(Name() + " is a template: it stays where it is");

  Vector3 place, size;
  Quaternion rotation;
  // Must be read while the old parent still stands, for the world pose follows from it.
  if (keepWorldPose) place = Position(), size = WorldScale(), rotation = Rotation();
  Scene* scene = next ? &SceneObject::SceneOf(next) : object.scene;

  // Siblings goes by the current parent: this call finds the old list, the one after the
  // assignment the new one.
  std::erase(Siblings(), this);
  parent = next;
  Siblings().push_back(this);
  if (scene != object.scene) object.MoveTo(*scene);

  Changed();
  if (keepWorldPose) {
    SetPosition(place);
    SetRotation(rotation);
    // With a local scale of 1, WorldScale gives the parents' share alone. For a world size of 6
    // below a parent of scale 2, the local scale becomes 6 / 2 = 3. The rotation must be set by
    // then, as it decides which parent axes count.
    localScale = {1, 1, 1};
    Changed();
    SetLocalScale(Over(size, WorldScale()));
  }
  // Comes last, when parent, scene and pose are settled.
  Lifecycle::Refresh(object);
}

Transform& Transform::Root() {
  Transform* top = this;
  while (top->parent) top = top->parent;
  return *top;
}

bool Transform::IsBelow(const Transform& other) const {
  for (const Transform* at = this; at; at = at->parent)
    if (at == &other) return true;
  return false;
}

Ref<Transform> Transform::Child(int index) const {
  return index >= 0 && index < ChildCount() ? Ref<Transform>(children[static_cast<size_t>(index)]) : nullptr;
}

std::vector<Ref<Transform>> Transform::Children() const { return {children.begin(), children.end()}; }

Ref<Transform> Transform::Find(std::string_view path) const {
  size_t slash = path.find('/');
  std::string_view first = path.substr(0, slash);
  if (path.starts_with("../")) return parent ? parent->Find(path.substr(slash + 1)) : nullptr;
  // Names may repeat among siblings: if the first "Arm" has no "Hand", the search for "Arm/Hand"
  // goes on with the next "Arm".
  for (Transform* child : children) {
    if (child->Name() != first) continue;
    Ref<Transform> found =
        slash == std::string_view::npos ? Ref<Transform>(child) : child->Find(path.substr(slash + 1));
    if (found) return found;
  }
  return nullptr;
}

std::vector<Transform*>& Transform::Siblings() const {
  static std::vector<Transform*> none;  // of the top of a template
  return parent ? parent->children : object.scene ? object.scene->roots : none;
}

int Transform::SiblingIndex() const {
  const std::vector<Transform*>& siblings = Siblings();
  return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Transform::SetSiblingIndex(int index) {
  std::vector<Transform*>& siblings = Siblings();
  // The top of a template stands in no list, so nothing is erased and nothing may be inserted;
  // that keeps the shared empty list empty.
  if (std::erase(siblings, this) == 0) return;
  // The limit is the size without this one: among three siblings an index of 5 becomes 2, the last
  // place.
  siblings.insert(siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size())), this);
}

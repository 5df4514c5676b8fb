#pragma once
#include "runtime/math/Matrix.h"
#include "runtime/math/Quaternion.h"
#include "runtime/object/Component.h"

// Place, rotation and scale of an object, and its parent and children. Every object has one.
class Transform : public Component {
 public:
  using Self = Transform;
  static const Type& StaticType();
  const Type& GetType() const override { return StaticType(); }

  Vector3 Position() const { return ToWorld().place; }
  void SetPosition(Vector3 place);
  virtual Vector3 LocalPosition() const { return localPosition; }
  virtual void SetLocalPosition(Vector3 place);

  Quaternion Rotation() const;
  void SetRotation(const Quaternion& rotation);
  Quaternion LocalRotation() const { return localRotation; }
  void SetLocalRotation(const Quaternion& rotation);

  // In degrees; they read 0 to 360. The local ones are kept as set, so x and y stay while z changes.
  Vector3 Angles() const;
  void SetAngles(Vector3 degrees);
  Vector3 LocalAngles() const;
  void SetLocalAngles(Vector3 degrees);
  // The one about z, which is the angle that is seen in a flat game.
  float Angle() const { return Angles().z; }
  void SetAngle(float degrees);
  float LocalAngle() const { return LocalAngles().z; }
  void SetLocalAngle(float degrees) { SetLocalAngles({localAngles.x, localAngles.y, degrees}); }
  // A turn about the object's own z axis.
  void Turn(float degrees) { SetLocalAngle(localAngles.z + degrees); }

  Vector3 LocalScale() const { return localScale; }
  void SetLocalScale(Vector3 scale);
  // A negative x means mirrored.
  Vector3 WorldScale() const;

  Vector3 Right() const { return Rotation() * Vector3{1, 0, 0}; }
  Vector3 Up() const { return Rotation() * Vector3{0, 1, 0}; }
  Vector3 Forward() const { return Rotation() * Vector3{0, 0, 1}; }

  const Matrix& ToWorld() const {
    if (outOfDate) FindWorld();
    return world;
  }
  Vector3 ToWorld(Vector3 point) const { return ToWorld() * point; }
  // An axis whose scale is 0 gives 0.
  Vector3 ToLocal(Vector3 point) const;
  Vector3 DirectionToWorld(Vector3 direction) const { return Rotation() * direction; }
  Vector3 VectorToWorld(Vector3 vector) const { return ToWorld().Turn(vector); }
  Vector3 VectorToLocal(Vector3 vector) const;

  Ref<Transform> Parent() const { return parent; }
  // The same for loops that run in each frame and change nothing.
  Transform* Above() const { return parent; }
  const std::vector<Transform*>& Below() const { return children; }
  // A new child goes last. Without a parent the object stands at the top of its scene.
  void SetParent(Ref<Transform> newParent, bool keepWorldPose = true);
  Transform& Root();
  bool IsBelow(const Transform& other) const;  // or is the same
  int ChildCount() const { return static_cast<int>(children.size()); }
  Ref<Transform> Child(int index) const;
  // A snapshot, so that the loop over it may move and destroy them.
  std::vector<Ref<Transform>> Children() const;
  // Below this one by exact names, such as "Arm/Hand".
  Ref<Transform> Find(std::string_view path) const;
  int SiblingIndex() const;
  void SetSiblingIndex(int index);

  // Grows whenever the world pose may have changed since it was last read.
  uint32_t Changes() const { return changes; }
  // The same for who keeps what follows from the world pose: 0 while that is only lent for drawing.
  uint32_t Pose() const { return shifted ? 0 : changes; }

 protected:
  void Changed();  // the world poses of this and all below are out of date

 private:
  friend class SceneObject;
  friend class ContentReader;
  friend class Copier;
  friend class Lifecycle;
  friend class Smoothing;
  std::vector<Transform*>& Siblings() const;
  void FindWorld() const;
  Vector3 ParentToLocal(Vector3 point) const;

  Vector3 localPosition, localAngles, localScale{1, 1, 1};
  Quaternion localRotation;
  Transform* parent = nullptr;
  std::vector<Transform*> children;
  mutable Matrix world;
  mutable bool outOfDate = true;
  bool shifted = false;  // for drawing
  uint32_t changes = 1;
};

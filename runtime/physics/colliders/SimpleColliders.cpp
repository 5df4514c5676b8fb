/*
 * Hands each simple collider's outline to the Shapes it is given, at the collider's offset and
 * with its own measurements.
 */
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "runtime/physics/colliders/Shapes.h"

void BoxCollider::Build(Shapes& shapes) const { shapes.AddBox(Offset(), size); }
void CircleCollider::Build(Shapes& shapes) const { shapes.AddCircle(Offset(), radius); }
void CapsuleCollider::Build(Shapes& shapes) const { shapes.AddCapsule(Offset(), size, lying); }

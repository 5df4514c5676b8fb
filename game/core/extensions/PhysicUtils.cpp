/*
 * Keeps earlier values of the two global physics switches on one stack, where a scope saves and
 * sets them on construction and puts them back on disposal.
 */
#include "game/core/extensions/PhysicUtils.h"

#include "runtime/physics/Physics.h"

namespace {
struct Physic2DQueries {
  bool queriesHitTriggers, queriesStartInColliders;
  int scopeId;
};
std::vector<Physic2DQueries> physics2DQueries;
int lastScopeId = PhysicUtils::NONE_SCOPE_ID;
}  // namespace

void PhysicUtils::PushQueries(int scopeId) {
  physics2DQueries.push_back({Physics::findsTriggers, Physics::findsStart, scopeId});
}

void PhysicUtils::PushQueries(bool queriesHitTriggers, bool queriesStartInColliders, int scopeId) {
  PushQueries(scopeId);
  Physics::findsTriggers = queriesHitTriggers;
  Physics::findsStart = queriesStartInColliders;
}

void PhysicUtils::PopQueries(int scopeId) {
  // A save under another id on top stays untouched, so scopes have to close in reverse order of
  // opening.
  if (physics2DQueries.empty() || physics2DQueries.back().scopeId != scopeId) return;
  Physics::findsTriggers = physics2DQueries.back().queriesHitTriggers;
  Physics::findsStart = physics2DQueries.back().queriesStartInColliders;
  physics2DQueries.pop_back();
  if (physics2DQueries.empty()) lastScopeId = NONE_SCOPE_ID;
}

// Only forgets the saves; the switches keep their present values.
void PhysicUtils::ClearQueriesStack() { physics2DQueries.clear(); }

// Counting up from NONE_SCOPE_ID, the first scope gets 0, so a pop without an id does not match
// its save.
PhysicUtils::Physic2DQueriesScope::Physic2DQueriesScope(bool queriesHitTriggers, bool queriesStartInColliders)
    : id(++lastScopeId) {
  PushQueries(queriesHitTriggers, queriesStartInColliders, id);
}

void PhysicUtils::Physic2DQueriesScope::Dispose() {
  // The exchange lets the destructor follow an explicit call without popping twice.
  if (std::exchange(isInitialized, false)) PopQueries(id);
}

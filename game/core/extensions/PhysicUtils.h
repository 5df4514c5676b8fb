#pragma once

// Lets a piece of code ask the physics with switches of its own, and leaves them to the others as they were:
//   auto scope = PhysicUtils::Physic2DQueriesScope::OlyTriggers();
class PhysicUtils {
 public:
  static constexpr int NONE_SCOPE_ID = -1;

  // Saves the switches; the second form then sets them.
  static void PushQueries(int scopeId = NONE_SCOPE_ID);
  static void PushQueries(bool queriesHitTriggers, bool queriesStartInColliders, int scopeId = NONE_SCOPE_ID);
  // Only when the last save is this scope's own.
  static void PopQueries(int scopeId = NONE_SCOPE_ID);
  static void ClearQueriesStack();

  // Holds until it is disposed of, at the end of its block at the latest.
  class [[nodiscard]] Physic2DQueriesScope {
   public:
    Physic2DQueriesScope(bool queriesHitTriggers, bool queriesStartInColliders);
    Physic2DQueriesScope(const Physic2DQueriesScope&) = delete;
    ~Physic2DQueriesScope() { Dispose(); }

    static Physic2DQueriesScope OlyTriggers() { return {true, false}; }
    static Physic2DQueriesScope OlyInsigeColliders() { return {false, true}; }
    static Physic2DQueriesScope All() { return {true, true}; }

    void Dispose();

   private:
    bool isInitialized = true;
    int id;
  };
};

#pragma once
#include <functional>

#include "runtime/math/Vector.h"
#include "runtime/object/Event.h"
#include "tools/source/director/Script.h"

class SceneObject;

// Runs the real game for the commands of a script, in simulated time of 60 frames a second.
class Director {
 public:
  static inline bool skipsTerms = true;       // they would wait for a tap at every first launch
  static inline bool skipsFirstLevel = true;  // the menu would lead every first launch into it
  static constexpr float frame = 1 / 60.0f;
  static inline Event<> frameEnded;

  // The game begins with the first command that needs it.
  static void Start();
  static bool HasStarted();
  // Each fails when an error was logged that the script does not expect.
  static void Frame(float seconds = frame);
  static void Frames(int count);
  static void Wait(float seconds);
  static void Sleep(float seconds);  // in the background, where no frame is played
  static bool PlayUntil(const std::function<bool()>& test, float seconds);

  static void PlayFirstScenes();
  static void LoadScene(const std::string& name);  // anew, if it plays already

  static SceneObject& TakeObject(Line& line);
  static Vector2 TakePlace(Line& line);  // a pixel
  static Vector2 TakeSpot(Line& line);   // in the world
};

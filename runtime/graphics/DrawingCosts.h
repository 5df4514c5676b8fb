#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "runtime/object/Enum.h"

// What was made out of a drawing or an outline: something to show, a letter, or the edges of a part, a piece or a
// shape.
ENUM(DrawingWork, Picture, Letter, Edges)

// What drawing costs, for benchmarks and written scenes. Nothing is counted before Begin.
class DrawingCosts {
 public:
  // From now on every frame is drawn, without a display too. Those are drawn into a single pixel unless a picture is
  // taken, for a driver that only simulates a graphics card would need longer than the game.
  static void Begin();
  static bool AreCounted();

  struct Made {
    DrawingWork work;
    std::string name;
    int width, height;
    double milliseconds;  // of its thread
    bool onMainThread;
  };
  static std::vector<Made> TakeMade();  // since somebody asked last

  static double ThreadMilliseconds();  // processor time of the calling thread
  static double DriverMilliseconds();  // the graphics driver's part in that of the main thread, since Begin

  // Stands around the work. What is made within other such work is a part of it.
  class Making {
   public:
    Making(DrawingWork work, std::string_view name, int width = 0, int height = 0);
    ~Making();
    Making(const Making&) = delete;

   private:
    bool counts;
    Made made;
  };

  // Stands around calls of the graphics driver, on the main thread. What is made meanwhile is not the driver's work.
  class Driving {
   public:
    Driving();
    ~Driving();
    Driving(const Driving&) = delete;

   private:
    bool counts;
    double start = 0;
  };
};

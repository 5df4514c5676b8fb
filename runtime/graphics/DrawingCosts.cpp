/*
 * Measures processor time, not elapsed time, for things made on any thread and for the graphics
 * driver's share on the main one. Making and Driving measure from their construction to their
 * destruction, and count nothing before Begin. Of nested ones of a kind only the outermost counts.
 */
#include "runtime/graphics/DrawingCosts.h"

#include <ctime>
#include <mutex>
#include <thread>

#include "runtime/graphics/Window.h"

namespace {
bool areCounted = false;
std::thread::id mainThread;
double driverMilliseconds = 0;
bool isDriving = false;

std::mutex madeLock;
std::vector<DrawingCosts::Made> allMade;
thread_local bool isMaking = false;
thread_local double makingMilliseconds = 0;
}  // namespace

void DrawingCosts::Begin() {
  if (!Window::IsOpen()) Window::OpenOffscreen();
  mainThread = std::this_thread::get_id();
  driverMilliseconds = 0;
  areCounted = true;
  // Throws away what was recorded before.
  TakeMade();
}

bool DrawingCosts::AreCounted() { return areCounted; }

std::vector<DrawingCosts::Made> DrawingCosts::TakeMade() {
  std::lock_guard guard(madeLock);
  return std::exchange(allMade, {});
}

double DrawingCosts::ThreadMilliseconds() {
  timespec now;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
  return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) * 1e-6;
}

double DrawingCosts::DriverMilliseconds() { return driverMilliseconds; }

DrawingCosts::Making::Making(DrawingWork work, std::string_view name, int width, int height)
    : counts(areCounted && !isMaking) {
  if (!counts) return;
  isMaking = true;
  // Until the destructor subtracts it from the time then, milliseconds holds the start.
  made = {work, std::string(name), width, height, ThreadMilliseconds(), std::this_thread::get_id() == mainThread};
}

DrawingCosts::Making::~Making() {
  if (!counts) return;
  isMaking = false;
  made.milliseconds = ThreadMilliseconds() - made.milliseconds;
  makingMilliseconds += made.milliseconds;
  std::lock_guard guard(madeLock);
  allMade.push_back(std::move(made));
}

DrawingCosts::Driving::Driving() : counts(areCounted && !isDriving && !isMaking) {
  if (!counts) return;
  isDriving = true;
  // Leaves out what is made meanwhile: from clock 100 with 20 made to clock 130 with 25 made, it
  // counts 105 - 80 = 25.
  start = ThreadMilliseconds() - makingMilliseconds;
}

DrawingCosts::Driving::~Driving() {
  if (!counts) return;
  isDriving = false;
  driverMilliseconds += ThreadMilliseconds() - makingMilliseconds - start;
}

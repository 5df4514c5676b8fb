/*
 * Plays the part of the device and the system around the game: chance, screen, focus, background,
 * quitting and error handling. Restart and kill end the process, so settings that live only in
 * memory would be lost with it. The seed, the size and the leave to log errors are therefore also
 * handed to Launches::Carry for the launch that follows.
 */
#include "runtime/input/Screen.h"
#include "runtime/math/Random.h"
#include "runtime/object/Lifecycle.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Launches.h"
#include "tools/source/director/LoggedErrors.h"

namespace LifeCommands {

void Seed(Line& line) {
  Random::Shared().Seed(static_cast<uint64_t>(line.TakeNumber("the number")));
  Launches::Carry("seed", line);
}

void Size(Line& line) {
  int width = line.TakeWhole("the width"), height = line.TakeWhole("the height");
  // Checked before anything is changed, so a refused size is neither applied nor carried on.
  if (width < 1 || height < 1 || width > 8192 || height > 8192) throw Failure("a screen has 1 to 8192 pixels each way");
  Screen::Fill(width, height);
  Launches::Carry("size", line);
}

void Pause(Line& line) { Director::Sleep(line.TakeNumberOr(1)); }

void Focus(Line& line) {
  Director::Start();
  Lifecycle::TellFocus(line.TakeSwitch());
  // One frame is played so that the game can answer the change before the next line of the script.
  Director::Frame();
}

void Restart(Line& line) {
  // Extra words must be complained about here, for after the quit nobody is left to do it.
  line.End();
  Launches::Quit();
}

void Kill(Line& line) {
  line.End();
  Launches::Kill();
}

void AllowErrors(Line& line) {
  LoggedErrors::allowed = true;
  // The flag belongs to this process only; without this line the next launch would be strict
  // again.
  Launches::Carry("errors", line);
}

void ExpectError(Line& line) {
  Director::Start();
  LoggedErrors::Take(line.Take("the error's text").text);
}

const bool known = Commands::Add(
    "The device and the application",
    {{"seed", "NUMBER", "what chance begins with; 1 unless given", &Seed},
     {"size", "WIDTH HEIGHT", "of the screen in pixels; 1600 900 unless given", &Size},
     {"pause", "[SECONDS]", "the application goes to the background and comes back after so many seconds (1)", &Pause},
     {"focus", "on|off", "the application gets or loses the focus", &Focus},
     {"restart", "", "the application quits; the next line meets a new process on the same saved data", &Restart},
     {"kill", "", "the same, without any farewell", &Kill},
     {"allow errors", "", "logged errors no longer end the script; a crash still does", &AllowErrors},
     {"expect error", "TEXT", "an error with this text was logged; any other error ends the script", &ExpectError}});

}  // namespace LifeCommands

/*
 * Plays a script through a chain of forked processes that use one folder of saved data. The parent
 * forks in PlayIn, waits, and judges how the child ended; the child plays lines in Launch.
 * Progress lies in shared memory and tells the parent which line was reached and whether another
 * launch should follow, and brings the next child the commands carried over. Quit, Kill and KillIn
 * therefore call HandOver before their process ends.
 */
#include "tools/source/director/Launches.h"

#include <sys/mman.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstring>
#include <map>
#include <sstream>

#include "runtime/math/Random.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/storage/Saved.h"
#include "tests/storage/TemporaryFolder.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/LoggedErrors.h"

namespace {
// In memory that all the processes share.
struct Progress {
  size_t line = 0;
  bool goesOn = false;
  char carried[4096] = {};
};
Progress* progress = nullptr;
pid_t game = 0;                            // in the process that launches it
volatile std::sig_atomic_t endSignal = 0;  // Ctrl-C, for one
std::map<std::string, std::function<std::string()>> carriedCommands;

void Report(const std::string& file, const Line& line, const std::string& what) {
  std::fprintf(stderr, "%s:%d: %s: %s\n", file.c_str(), line.number, line.text.c_str(), what.c_str());
}

[[noreturn]] void EndLaunch(int result) {
  Launches::ending();
  Saved::Open("");
  // _exit flushes no streams, so buffered output would be lost without this.
  std::fflush(nullptr);
  _exit(result);
}

[[noreturn]] void Launch(const std::string& file, const std::vector<Line>& script, const std::string& folder) {
  // Has the kernel kill the game when its parent dies, so that none is left running alone.
  prctl(PR_SET_PDEATHSIG, SIGKILL);
  // Hands on each finished line at once, so it is seen even if the process is killed later.
  std::setvbuf(stdout, nullptr, _IOLBF, 0);
  try {
    LoggedErrors::Watch(script);
    Random::Shared().Seed(1);
    Saved::Open(folder);
    std::istringstream carried(progress->carried);
    for (const Line& line : ReadScript(carried)) Commands::Play(line);
    // Counts in shared memory: if line index 4 quits, the parent's loop steps on and the next
    // launch begins at 5.
    for (; progress->line < script.size(); progress->line++) {
      Commands::Play(script[progress->line]);
      LoggedErrors::Check();
    }
  } catch (const std::exception& problem) {
    Report(file, script[progress->line], problem.what());
    EndLaunch(1);
  }
  EndLaunch(0);
}

void HandOver() {
  std::string commands;
  for (const auto& [what, command] : carriedCommands) commands += command() + "\n";
  // At most 4095 characters fit; snprintf cuts off the rest.
  std::snprintf(progress->carried, sizeof progress->carried, "%s", commands.c_str());
  progress->goesOn = true;
}

bool PlayIn(const std::string& folder, const std::string& file, const std::vector<Line>& script) {
  for (; progress->line < script.size() && !endSignal; progress->line++) {
    game = fork();
    if (game == 0) Launch(file, script, folder);
    int status = 0;
    if (game < 0 || waitpid(game, &status, 0) < 0) throw Failure(" the game can't be launched");
    if (endSignal) return false;
    // Asked before the status, since a launch ended by Kill would otherwise be reported as a
    // crash. Reading also clears the flag, so each launch has to set it anew.
    if (std::exchange(progress->goesOn, false)) continue;
    if (WIFEXITED(status)) return WEXITSTATUS(status) == 0;
    // The index equals the script's size if the crash comes after the last line, while the launch
    // ends; the last line is named then.
    Report(file, script[std::min(progress->line, script.size() - 1)],
           std::string("the game crashed: ") + strsignal(WTERMSIG(status)));
    return false;
  }
  return true;
}
}  // namespace

bool Launches::Play(const std::string& file, const std::vector<Line>& script) {
  void* shared = mmap(nullptr, sizeof(Progress), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
  if (shared == MAP_FAILED) throw Failure(" there is no memory to share");
  // Has to exist before the first fork, as the children inherit the mapping.
  progress = new (shared) Progress;
  // Who is told to end ends the game first, or its folder would stay.
  for (int signal : {SIGINT, SIGTERM})
    std::signal(signal, [](int which) {
      endSignal = which;
      if (game > 0) kill(game, SIGKILL);
    });
  // The temporary folder lives until this statement ends, so it outlasts every launch and is gone
  // before the signal is raised again below.
  bool holds = PlayIn(TemporaryFolder().path, file, script);
  if (endSignal) {
    // With the default action back, the process ends by the signal itself, and its caller can
    // tell.
    std::signal(endSignal, SIG_DFL);
    raise(endSignal);
  }
  return holds;
}

void Launches::Quit() {
  Lifecycle::TellPause(true);
  Lifecycle::TellQuit();
  // If this throws, HandOver is not reached, so the launch counts as failed and none follows.
  LoggedErrors::Check();
  Saved::Open("");
  HandOver();
  EndLaunch(0);
}

void Launches::Kill() {
  HandOver();
  raise(SIGKILL);
  std::abort();
}

void Launches::KillIn(int microseconds) {
  HandOver();
  std::signal(SIGALRM, [](int) { raise(SIGKILL); });
  ualarm(microseconds, 0);
}

void Launches::Carry(const std::string& what, std::function<std::string()> command) {
  // A later command for the same key replaces the earlier one. The function is called only in
  // HandOver, so it can describe the state at the end of the launch.
  carriedCommands[what] = std::move(command);
}

void Launches::Carry(const std::string& what, const Line& line) {
  Carry(what, [text = line.text] { return text; });
}

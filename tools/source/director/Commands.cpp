/*
 * Keeps the commands that scripts may use in one table, grouped by subject. Add fills it, Play
 * looks up the name at the start of a line and lets that command's function take the arguments,
 * and Help prints the table. Subjects are walked in the order of their names, the commands of one
 * subject in the order they were added.
 */
#include "tools/source/director/Commands.h"

#include <map>

#include "runtime/object/Type.h"

namespace {
// Made at the first call, so that Add works from the initializers of static variables in other
// source files, whatever order those run in.
std::map<std::string, std::vector<Command>>& Subjects() {
  static std::map<std::string, std::vector<Command>> subjects;
  return subjects;
}

const Command* FindCommand(const std::string& name) {
  for (const auto& [subject, commands] : Subjects())
    for (const Command& command : commands)
      if (command.name == name) return &command;
  return nullptr;
}

std::string NearestCommand(const std::string& wrong) {
  std::vector<std::string> names;
  for (const auto& [subject, commands] : Subjects())
    for (const Command& command : commands) names.push_back(command.name);
  return Nearest(wrong, names);
}
}  // namespace

bool Commands::Add(const std::string& subject, std::initializer_list<Command> commands) {
  std::vector<Command>& all = Subjects()[subject];
  all.insert(all.end(), commands);
  return true;
}

void Commands::Play(Line line) {
  std::string name = line.Take("the command").text;
  // A second, unquoted word joins the name only if both together are a command, so "expect saved"
  // wins over "expect".
  if (line.HasMore() && !line.Next().quoted && FindCommand(name + " " + line.Next().text))
    name += " " + line.Take("the command").text;
  const Command* command = FindCommand(name);
  if (!command) throw Failure("there is no command '" + name + "'; did you mean '" + NearestCommand(name) + "'?");
  command->play(line);
  line.End();
}

std::string Commands::Help() {
  std::string help =
      "director FILE plays a script, a command a line; \"-\" reads it from the standard input.\n"
      "Time is simulated, 60 frames a second, as fast as it can, with an empty folder of saved values.\n"
      "It ends with 1 at the first thing that does not hold, and says which.\n\n"
      "An OBJECT is named by the end of its path, such as \"Menu/Play\"; a PLACE is an object, or a point of the\n"
      "screen as two shares from its left and upper edge, such as 50% 80%; a SPOT is a place, or a point of the\n"
      "world as two numbers. Words with spaces stand in quotation marks; # begins a comment.\n";
  for (const auto& [subject, commands] : Subjects()) {
    help += "\n" + subject + "\n";
    for (const Command& command : commands) {
      std::string usage = command.name + " " + command.arguments;
      // Pads to 36 columns but leaves at least two spaces: 10 characters become 36, and 35 become
      // 37.
      usage.resize(std::max<size_t>(usage.size() + 2, 36), ' ');
      help += "  " + usage + command.explanation + "\n";
    }
  }
  return help;
}

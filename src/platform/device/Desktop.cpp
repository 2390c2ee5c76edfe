#include "platform/device/Desktop.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include "platform/base/Texts.h"
#include "platform/device/Application.h"

namespace device {

void Desktop::notify(const std::string& title, const std::string& text) {
    std::erase_if(running_, [](pid_t process) { return waitpid(process, nullptr, WNOHANG) != 0; });
    const std::string& game = Application::current().settings().name;
    const std::string body = base::replaceAll(base::escapeMarkup(text), "\\", "\\\\");  // it reads "\n" and the like
    std::vector<std::string> words{"notify-send", "--app-name=" + game, "--", title.empty() ? game : title, body};
    std::vector<char*> pointers;
    for (std::string& word : words) pointers.push_back(word.data());
    pointers.push_back(nullptr);
    if (pid_t process = 0; posix_spawnp(&process, "notify-send", nullptr, nullptr, pointers.data(), environ) == 0)
        running_.push_back(process);
}

}  // namespace device

#include "tools/pack/AppContent.h"

#include <iostream>

int main(int count, char** arguments) {
    std::vector<std::string> words(arguments + 1, arguments + count);
    if (words.size() == 3 && words[0] == "app") return AppContent(words[1], words[2]).Pack() ? 0 : 1;
    std::cerr << "pack app CONTENT OUT    what ships inside the app: the content with the pictures that it names\n";
    return 2;
}

/*
 * Starts the engine and returns 0 once Start comes back.
 */
#include "engine/Engine.h"

int main() {
    Engine::Start({});
    return 0;
}

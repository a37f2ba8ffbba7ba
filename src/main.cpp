#include "engine/Application.h"

int main() {
	Application application({.title = "Keepvale"});
	application.Run();
}

#pragma once

// Ready-made towns for tests, benchmarks and the driver.

// One potion shop with its employee, two potions in stock and three heroes on their way.
void BuildShopTown();
// Every slot built, staffed and stocked, and as many heroes as allowed.
void BuildFullTown();

// The animations of the game: one function each, which fills a film.
#pragma once

#include "art/clips/Film.h"

namespace art {

void makeClips(const std::string& folder);  // each as a zip of its name, in clips/

// Buttons.cpp
void slotButton(Film& film);
void eventButton(Film& film);
// Prizes.cpp
void braceletWon(Film& film);
void statusReached(Film& film);
void chestChanged(Film& film);
// Puzzles.cpp
void puzzles(Film& film);
void capsuleMachine(Film& film);

}  // namespace art

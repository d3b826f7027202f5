#!/usr/bin/env bash
# program.sh SUDOKU ROBOT: starts the real program, with its own loop and clocks, up to its first screen and
# closes it again. All other tests run the game without its main function.
scratch=$(mktemp -d)
trap 'rm -rf "$scratch"' EXIT
log=$scratch/run/logs/game.log
fail() {
    cat "$scratch/said"
    echo "$1"
    exit 1
}

"$1" --help >"$scratch/said" 2>&1 && grep -q -- --size "$scratch/said" || fail "There is no help."
! "$1" --nonsense >"$scratch/said" 2>&1 || fail "An unknown option was taken."

# The game does not finish loading before somebody has agreed to the terms of use.
"$2" --root "$scratch/run" 'until how_to_play_dialog' >"$scratch/said" 2>&1 || fail "The robot could not play."
rm "$log"

# It finds its assets from any folder, and speaks the language of the desktop.
program=$(realpath "$1")
cd "$scratch" || exit 1
env -u LC_ALL -u LC_MESSAGES LANG=de_DE.UTF-8 SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy \
    timeout -k 30 200 "$program" --root run --cloud cloud.db >"$scratch/said" 2>&1 &
game=$!
until grep -qs 'App loaded' "$log"; do
    kill -0 $game 2>/dev/null || fail "The first screen did not come."
    sleep 0.1
done
for ((tries = 0; ; tries++)); do
    grep -qs '"language":"de"' run/logs/services.log && break
    ((tries < 600)) || { kill $game; fail "The game does not speak German."; }
    sleep 0.1
done
sleep 1 # for the first screen to be drawn
kill $game
wait $game || fail "The game ended with the code $?."
grep -q 'Application quit' "$log" || fail "The game was not told of its end."
! grep -qE '^(error|exception):' "$scratch/said" || fail "The game logged an error."

#!/usr/bin/env bash
# Starts the game by ./play on a screen of its own and does what a player does: waits for the start button, presses it,
# steers, leaves. Fails when the picture is empty or stands still, an error is logged, or the game doesn't end when asked to.
# The last pictures stay in out/play-check.
set -uo pipefail
root=$(dirname "$(readlink -f "$0")")/..
width=540 height=960 start_x=270 start_y=798
out="$root/out/play-check"
rm -rf "$out" && mkdir -p "$out"
work=$(mktemp -d)
trap 'kill -9 ${game:-} ${screen:-} 2>/dev/null; wait 2>/dev/null; rm -rf "$work"' EXIT

fail() {
    echo "Play check: $*"
    grep -v '^ALSA lib' "$out/log" 2>/dev/null | tail -n 20
    exit 1
}

# The pixels that the screen shows now, one a line.
pixels() { tail -c $((width * height * 4)) "$work/Xvfb_screen0" | od -An -v -tx4 -w4; }

keep() {
    pixels >"$work/$1"
    cp "$work/Xvfb_screen0" "$out/$1.xwd"
}

# Waits up to so many seconds until the command succeeds.
within() {
    local end=$((SECONDS + $1))
    until "${@:2}"; do
        ((SECONDS < end)) || return 1
        sleep 0.2
    done
}

is_drawn() { (($(pixels | sort -u | wc -l) > 200)); }
is_over() { ! kill -0 "$game" 2>/dev/null; }
is_drawn_or_over() { is_over || is_drawn; }

# Only the start button is green at its left end.
shows_start() {
    local left=$((width * height - start_y * width - start_x + 100)) blue green red
    read -r blue green red _ < <(tail -c $((left * 4)) "$work/Xvfb_screen0" | od -An -tu1 -N4)
    ((green > red + 60 && green > blue + 60))
}
hides_start() { ! shows_start; }

# A player who steers sees nearly everything move.
has_moved_since() {
    keep "$2"
    (($(paste "$work/$1" "$work/$2" | awk '$1 != $2' | wc -l) > width * height / 5))
}

press_at() {
    xdotool mousemove "$1" "$2" mousedown 1
    sleep 0.2
}

Xvfb -displayfd 3 -screen 0 ${width}x${height}x24 -fbdir "$work" -nolisten tcp 3>"$work/display" 2>"$work/screen.log" &
screen=$!
within 20 test -s "$work/display" || fail "there is no virtual screen: $(tail -n 1 "$work/screen.log")"
export DISPLAY=":$(<"$work/display")"

"$root/play" --data "$work/data" --size ${width}x${height} --language en --seed 7 </dev/null >"$out/log" 2>&1 &
game=$!
within 120 is_drawn_or_over || fail "nothing is drawn"
is_over && fail "the game ended before it showed anything"
within 60 shows_start || fail "the start button doesn't come"
sleep 1 # until it stands still
keep lobby

press_at $start_x $start_y
xdotool mouseup 1
within 20 hides_start || fail "the start button does nothing"
press_at 270 760
xdotool mousemove 340 700
sleep 2
keep steering-right
xdotool mousemove 200 700
sleep 1
within 20 has_moved_since steering-right steering-left || fail "the match stands still"
xdotool mouseup 1

is_over && fail "the game ended by itself"
"$root/play" --data "$work/data" </dev/null >"$work/second" 2>&1 && fail "a second game starts on the same saves"
grep -q 'already running' "$work/second" || fail "a second game doesn't say why it ends"
"$root/play" --now 9999-12-31 </dev/null >"$work/wrong" 2>&1
(($? == 2 && $(wc -l <"$work/wrong") == 1)) || fail "a wrong option isn't told in one line"
# A virtual screen is drawn by Mesa, whatever driver the computer has.
MESA_GL_VERSION_OVERRIDE=2.1 timeout 30 "$root/play" --data "$work/old" </dev/null >"$work/old-driver" 2>&1
(($? == 1 && $(wc -l <"$work/old-driver") == 1)) || fail "a driver without OpenGL 3.3 isn't told in one line"
kill -TERM "$game"
within 15 is_over || fail "the game doesn't end when asked to"
wait "$game" || fail "the game ended with code $?"
! grep -qE '^(Error: |Unhandled exception)' "$out/log" || fail "the game logged an error"

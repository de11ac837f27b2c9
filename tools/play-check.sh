#!/usr/bin/env bash
# Starts the game by ./play on a screen of its own and does what a player does: looks, presses the start button, steers,
# leaves. Fails when the picture is empty or stands still, an error is logged, or the game doesn't end when asked to.
# The last pictures stay in out/play-check.
set -uo pipefail
root=$(dirname "$(readlink -f "$0")")/..
width=540 height=960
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
within 120 is_drawn_or_over
is_drawn || fail "nothing is drawn"
sleep 2
keep lobby

press_at 270 750 # the start button
xdotool mouseup 1
sleep 4
press_at 270 760
xdotool mousemove 340 700
sleep 1
keep steering-right
xdotool mousemove 200 700
sleep 1
keep steering-left
xdotool mouseup 1

is_drawn || fail "the match is empty"
changed=$(paste "$work/steering-right" "$work/steering-left" | awk '$1 != $2' | wc -l)
((changed > width * height / 20)) || fail "the match stands still"

is_over && fail "the game ended by itself"
kill -TERM "$game"
within 15 is_over || fail "the game doesn't end when asked to"
wait "$game" || fail "the game ended with code $?"
! grep -qE '^(Error: |Unhandled exception)' "$out/log" || fail "the game logged an error"

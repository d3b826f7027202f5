#!/usr/bin/env python3
"""Makes every sound effect of the game and measures the result.

    make_sounds.py              all sounds, then the check
    make_sounds.py SfxNumber    only the named ones
    make_sounds.py --check      measures what is there, one line a file
    make_sounds.py --table      lists what each one tells the player

Needs the Debian packages python3-numpy and vorbis-tools. The same recipe always gives the same file.
To change a sound, edit its entry under "The effects" and run this again.
"""
import pathlib
import subprocess
import sys
import zlib
from collections import namedtuple

import numpy as np

RATE = 44100
FOLDER = pathlib.Path(__file__).resolve().parents[1] / 'assets' / 'sounds'
SCALE = {'G': 7, 'A': 9, 'B': 11, 'D': 2, 'E': 4}  # G major pentatonic, in semitones above C
PEAK = 0.63                                        # -4 dBFS; the encoder may add a little

rng = np.random.default_rng(0)                     # set anew for every file


# ---- Small tools ----

def pitch(note):
    """'A4' -> 440 Hz. Only notes of the scale have a name here."""
    return 440.0 * 2 ** ((SCALE[note[0]] - 9) / 12 + int(note[1]) - 4)


def times(seconds):
    return np.arange(round(seconds * RATE)) / RATE


def ramp(t, seconds):
    """Rises smoothly from 0 to 1."""
    return 0.5 - 0.5 * np.cos(np.pi * np.clip(t / seconds, 0, 1))


def shaped(signal, curve):
    """Filters: multiplies the spectrum by curve(frequency)."""
    size = len(signal) + RATE // 10
    spectrum = np.fft.rfft(signal, size, axis=0)
    gain = curve(np.maximum(np.fft.rfftfreq(size, 1 / RATE), 1.0))
    return np.fft.irfft((spectrum.T * gain).T, size, axis=0)[:len(signal)]


def band(low, high, order=2):
    return lambda f: 1 / np.sqrt((1 + (low / f) ** (2 * order)) * (1 + (f / high) ** (2 * order)))


def noise(seconds, low, high):
    signal = shaped(rng.standard_normal(round(seconds * RATE)), band(low, high, 3))
    return signal / np.sqrt(np.mean(signal ** 2))


# ---- Instruments: each gives a mono signal of about level 1 ----

def struck(note, partials, attack):
    """A body that rings: partials are (ratio, level, seconds to fall by 8.7 dB)."""
    t = times(7 * max(decay for _, _, decay in partials))
    tone = sum(level * np.exp(-t / decay) * np.sin(2 * np.pi * pitch(note) * ratio * t)
               for ratio, level, decay in partials if pitch(note) * ratio < 9000)
    return tone * ramp(t, attack)


def ring(note, seconds):
    """High notes fade sooner."""
    return seconds * (440 / pitch(note)) ** 0.6


def marimba(note, length=0.2):
    d = ring(note, length)
    return struck(note, [(1, 1, d), (4, 0.22, d / 5), (9.8, 0.06, d / 14)], 0.003)


def mallet(note, length=0.22):
    """Felt on wood: hardly any overtones."""
    d = ring(note, length)
    return struck(note, [(1, 1, d), (2, 0.18, d / 2), (4, 0.06, d / 6)], 0.006)


def kalimba(note, length=0.38):
    d = ring(note, length)
    return struck(note, [(1, 1, d), (2, 0.16, d / 2), (6, 0.09, d / 9), (8, 0.04, d / 16)], 0.002)


def pluck(note, length=0.4):
    d = ring(note, length)
    return struck(note, [(k, np.sin(np.pi * k * 0.28) / (0.77 * k ** 1.7), d / (0.4 + 0.6 * k))
                         for k in range(1, 11)], 0.002)


def bell(note, length=0.6):
    """Soft: each partial is a pair that beats slowly."""
    d = ring(note, length)
    return struck(note, [(1, 0.8, d), (1.0014, 0.2, d), (2, 0.16, d / 2), (2.003, 0.06, d / 2),
                         (4.01, 0.07, d / 6)], 0.004)


def tick(note, length=0.009):
    """A fingertip on wood."""
    body = struck(note, [(1, 1, length), (2.6, 0.35, length / 2), (4.3, 0.12, length / 3)], 0.0012)
    knock = noise(0.012, 900, 3500) * np.exp(-times(0.012) / 0.0016) * 0.10
    body[:len(knock)] += knock[:len(body)]
    return body


def drop(note, length=0.05, rise=0.3):
    """A drop falls into water: the tone slides up to its note."""
    t = times(7 * length)
    f = pitch(note) * (1 - rise * np.exp(-5 * t / length))
    return np.sin(2 * np.pi * np.cumsum(f) / RATE) * np.exp(-t / length) * ramp(t, 0.003)


def ripple(seconds, drops=7):
    """Small waves against a boat: drops on any notes of the scale."""
    water = np.zeros(round(seconds * RATE))
    for start in np.append(0, rng.uniform(0.05, 0.7, drops - 1)) * seconds:
        note = rng.choice(['D5', 'E5', 'G5', 'A5', 'B5', 'D6'])
        one = drop(note, rng.uniform(0.025, 0.040), 0.15) * rng.uniform(0.3, 0.9)
        first = round(start * RATE)
        water[first:first + len(one)] += one[:len(water) - first]
    return water


def paper(seconds, grains=14, low=800, high=3000):
    """Rustle: many tiny strokes of noise."""
    t = times(seconds)
    strokes = np.zeros(len(t))
    for start in np.append(0, rng.uniform(0, 0.75 * seconds, grains)):
        since = np.maximum(t - start, 0)
        strokes += rng.uniform(0.3, 1) * (t >= start) * (1 - np.exp(-since / 0.001)) * np.exp(-since / 0.012)
    return noise(seconds, low, high) * strokes * (1 - ramp(t - 0.4 * seconds, 0.6 * seconds)) * 0.25


def breeze(seconds, start=500, end=1500, swell=0.3):
    """Air or water going by: noise whose colour glides from start to end (Hz)."""
    t = times(seconds)
    centre = start * (end / start) ** (t / seconds)
    air = sum(noise(seconds, f / 1.15, f * 1.15) * np.exp(-2.5 * np.log2(f / centre) ** 2)
              for f in 250 * 2 ** np.arange(0, 4.1, 0.5))
    rise = ramp(t, 0.004) * (1 - 0.8 * np.exp(-t / (swell * seconds / 2)))
    return air * rise * (1 - ramp(t - swell * seconds, (1 - swell) * seconds)) * 0.2


def pad(notes, seconds, attack=0.10):
    """A quiet chord behind the others."""
    t = times(seconds)
    voices = sum(share * level * np.sin(2 * np.pi * pitch(note) * ratio * detune * t + rng.uniform(0, 6.28))
                 for note in notes.split() for detune, share in ((0.9985, 0.2), (1, 0.6), (1.0015, 0.2))
                 for ratio, level in ((1, 1), (2, 0.3), (4, 0.05)))
    return voices * (1 - np.exp(-t / attack)) * (1 - ramp(t - 0.45 * seconds, 0.55 * seconds)) / len(notes.split())


# ---- Putting notes together: a recipe is a list of (start, signal, level, place from -1 left to 1 right) ----

def at(start, signal, level=1.0, place=0.0):
    return [(start, signal, level, place)]


def run(instrument, notes, step, start=0.0, level=1.0, grow=1.0, **how):
    """One note after the other, wandering a little between left and right."""
    return [(start + i * step, instrument(note, **how), level * grow ** i, 0.35 * np.sin(1.9 * i + 0.6))
            for i, note in enumerate(notes.split())]


def chord(instrument, notes, start=0.0, level=1.0, **how):
    """A gentle strum."""
    return run(instrument, notes, 0.014, start, level / len(notes.split()) ** 0.25, **how)


def pick(notes, variant):
    """pick('G4,B4 A4,D5', 1) -> 'A4 D5'"""
    return notes.split()[variant].replace(',', ' ')


# ---- Room, compressor, loudness, limiter ----

def room(signal, amount):
    """A small wooden room, darker as it fades."""
    own = np.random.default_rng(7)
    t = times(0.9)
    tail = np.stack([shaped(own.standard_normal(len(t)), band(350, 3800, 1)) * np.exp(-t / 0.16)
                     + shaped(own.standard_normal(len(t)), band(250, 1100, 1)) * np.exp(-t / 0.24)
                     for _ in range(signal.shape[1])], 1)
    tail *= ramp(t, 0.012)[:, None] / np.sqrt(np.sum(tail ** 2, 0))
    size = len(signal) + len(tail)
    wet = np.fft.irfft(np.fft.rfft(signal, size, axis=0) * np.fft.rfft(tail, size, axis=0), size, axis=0)
    return signal + amount * wet[:len(signal)]


def smooth(curve, seconds):
    window = np.hanning(round(seconds * RATE) | 1)
    return np.convolve(np.pad(curve, len(window) // 2, 'edge'), window / window.sum(), 'valid')


def compress(signal):
    """Evens out 1.5 : 1 what lies above half of the loudest moment."""
    level = np.sqrt(smooth(np.max(signal ** 2, 1), 0.03))
    return signal * (np.maximum(level / (0.5 * level.max()), 1) ** -0.33)[:, None]


def limit(signal):
    peaks = np.max(np.abs(signal), 1)
    reach = round(0.003 * RATE)
    padded = np.pad(peaks, reach)
    held = np.max(np.lib.stride_tricks.sliding_window_view(padded, 2 * reach + 1), 1)
    return signal * smooth(np.minimum(1, PEAK / np.maximum(held, 1e-9)), 0.004)[:, None]


def loudness(signal):
    """The loudest 0.4 s in dB, weighted for the ear and a phone's small speaker."""
    heard = shaped(signal, lambda f: band(250, 16000)(f) * (1 + 0.58 / (1 + (1700 / f) ** 4)))
    power = np.pad(np.mean(heard ** 2, 1), (0, round(0.4 * RATE)))
    total = np.cumsum(power)
    span = round(0.4 * RATE)
    return 10 * np.log10(np.max(total[span - 1:] - np.append(0, total[:-span])) / span + 1e-12)


# ---- Classes ----

Kind = namedtuple('Kind', 'name shortest longest loudness room channels')
Effect = namedtuple('Effect', 'kind seconds variants says recipe')

COUNT = Kind('count', 0.03, 0.06, -35, 0.0, 1)
TOUCH = Kind('touch', 0.03, 0.08, -31, 0.0, 1)
ENTRY = Kind('entry', 0.12, 0.25, -24, 0.10, 1)
MOVE = Kind('move', 0.25, 1.00, -27, 0.15, 1)
REWARD = Kind('reward', 0.40, 0.80, -21, 0.30, 2)
PARTY = Kind('celebration', 1.20, 3.00, -18, 0.40, 2)
COMFORT = Kind('comfort', 0.40, 1.60, -22, 0.40, 2)


def render(name, variant):
    global rng
    kind, seconds, _, _, recipe = EFFECTS[name]
    rng = np.random.default_rng(zlib.crc32(f'{name}-{variant}'.encode()))
    signal = np.zeros((round(seconds * RATE), 2))
    for start, sound, level, place in recipe(variant):
        first = round(start * RATE)
        part = sound[:max(0, len(signal) - first)]
        sides = np.sqrt([1 - place, 1 + place])
        signal[first:first + len(part)] += level * part[:, None] * sides
    if kind.channels == 1:
        signal = signal.mean(1, keepdims=True)
    if kind.room:
        signal = room(signal, kind.room)
    signal = compress(shaped(signal, band(110, 6500)))
    t = times(seconds)[:len(signal)]
    out = 0.35 * seconds
    signal *= (ramp(t, 0.001) * (1 - ramp(t - (seconds - 0.004 - out), out)))[:, None]
    for _ in range(3):
        signal = limit(signal * 10 ** ((kind.loudness - loudness(signal)) / 20))
    return signal


def files(name):
    count = EFFECTS[name].variants
    return [FOLDER / (f'{name}.ogg' if count == 1 else f'{name}-{i + 1}.ogg') for i in range(count)]


def write(path, signal):
    data = np.round(signal * 32767).astype('<i2').tobytes()
    quality = '4' if len(signal) > RATE / 10 else '8'  # very short files cost little
    serial = str(zlib.crc32(path.name.encode()) % 2 ** 31)
    subprocess.run(['oggenc', '-Q', '-r', '-R', str(RATE), '-B', '16', '-C', str(signal.shape[1]),
                    '-q', quality, '-s', serial, '-o', str(path), '-'], input=data, check=True)


# ---- The effects: class, seconds, variants, what it tells the player, recipe ----

EFFECTS = {
    'ButtonBack': (TOUCH, 0.07, 1, 'One step back', lambda v:
        at(0, tick('D5', 0.011))),
    'ButtonCommon': (TOUCH, 0.06, 3, 'A button was pressed', lambda v:
        at(0, tick(pick('G5 A5 G5', v), 0.008 + 0.001 * v))),
    'ButtonGame': (TOUCH, 0.06, 2, 'A tool beside the board was pressed', lambda v:
        at(0, tick(pick('A5 B5', v), 0.007)) + at(0, paper(0.05, 4), 0.25)),
    'ButtonMain': (TOUCH, 0.08, 1, 'The green button was pressed', lambda v:
        at(0, tick('G5', 0.010)) + at(0, mallet('G4', 0.03), 0.8)),
    'ButtonSelect': (TOUCH, 0.05, 2, 'Another choice or page', lambda v:
        at(0, tick(pick('B5 D6', v), 0.007))),
    'ButtonSetting': (TOUCH, 0.08, 1, 'A switch went over', lambda v:
        at(0, tick('E5', 0.006), 0.6) + at(0.026, tick('A5', 0.008))),
    'PopUpFinal': (PARTY, 1.8, 1, 'The result is here', lambda v:
        at(0, pad('G3 D4 B4', 1.7), 0.5) + run(kalimba, 'D5 G5 B5', 0.15) + chord(bell, 'G5 D6', 0.45, 0.6)),
    'PopUpLose': (COMFORT, 1.3, 1, 'No lives left; rest a moment', lambda v:
        at(0, pad('E4 B4', 1.2), 0.35) + run(mallet, 'B4 A4 E4', 0.19, length=0.3)),
    'SfxButtonIn': (ENTRY, 0.16, 1, 'A button has come in', lambda v:
        at(0, paper(0.08, 6), 0.5) + at(0.04, mallet('D5', 0.05))),
    'SfxCancel': (ENTRY, 0.18, 1, 'Taken back', lambda v:
        run(mallet, 'A4 E4', 0.06, length=0.06)),
    'SfxClick': (COUNT, 0.04, 4, 'A number is counting', lambda v:
        at(0, tick(pick('D6 E6 D6 E6', v), 0.005 + 0.0005 * v))),
    'SfxErase': (ENTRY, 0.20, 3, 'The cell is empty again', lambda v:
        at(0, paper(0.17, 12 + 2 * v, 600, 2300)) + at(0, mallet('E4', 0.04), 0.25)),
    'SfxError': (ENTRY, 0.25, 3, 'Not this digit; look again', lambda v:
        run(mallet, pick('A4,E4 G4,E4 A4,D4', v), 0.085, length=0.07)),
    'SfxHint': (REWARD, 0.8, 1, 'Here is an idea', lambda v:
        at(0, drop('E5')) + run(bell, 'B5 E6', 0.10, 0.09, 0.7, length=0.3)),
    'SfxLevelUpMaster': (PARTY, 3.0, 1, 'The highest rank is reached', lambda v:
        at(0, pad('G3 D4 G4 B4', 2.9), 0.6) + run(marimba, 'G4 B4 D5 G5', 0.11) + run(kalimba, 'A5 B5 D6', 0.11, 0.5)
        + chord(bell, 'G5 B5 D6 G6', 0.86, 1.1, length=0.9) + run(bell, 'D6 B5 G5', 0.22, 1.35, 0.4)),
    'SfxLevelUpRegular': (PARTY, 2.0, 1, 'A new rank', lambda v:
        at(0, pad('G3 D4 G4', 1.9), 0.5) + run(marimba, 'G4 D5 G5', 0.12) + chord(bell, 'G5 B5 D6', 0.40, 1.0)),
    'SfxMatchFx': (REWARD, 0.7, 3, 'A row, column or box is full', lambda v:
        run(marimba, pick('G4,B4,D5,G5 A4,D5,E5,A5 B4,D5,G5,B5', v), 0.065, grow=0.9)
        + at(0, breeze(0.5, 600, 1600), 0.15)),
    'SfxNotesOff': (ENTRY, 0.18, 1, 'The pencil is put down', lambda v:
        at(0, paper(0.07, 5), 0.5) + run(mallet, 'B4 G4', 0.05, 0.01, length=0.05)),
    'SfxNotesOn': (ENTRY, 0.18, 1, 'The pencil is in hand', lambda v:
        at(0, paper(0.07, 5), 0.5) + run(mallet, 'G4 B4', 0.05, 0.01, length=0.05)),
    'SfxNumber': (ENTRY, 0.24, 4, 'A right digit or a note is set', lambda v:
        at(0, marimba(pick('D5 E5 G5 A5', v), 0.09)) + at(0, tick('G5', 0.005), 0.25)),
    'SfxSelectField': (TOUCH, 0.05, 4, 'This cell is chosen', lambda v:
        at(0, tick(pick('D5 E5 D5 E5', v), 0.008 + 0.0007 * v)) + at(0, paper(0.03, 2), 0.2)),
    'SfxStringIn': (MOVE, 0.30, 1, 'A line of text slides in', lambda v:
        at(0, breeze(0.28, 700, 1500), 1.0) + at(0, paper(0.2, 9), 0.4)),
    'SfxWaveFinal': (PARTY, 2.2, 1, 'The grid is solved', lambda v:
        at(0, pad('G3 D4 B4', 2.1), 0.45) + at(0, breeze(1.0, 500, 1800), 0.2)
        + run(marimba, 'G4 B4 D5 E5 G5 B5 D6', 0.075) + chord(bell, 'G5 B5 G6', 0.56, 0.9)),
    'SfxWaveIntro': (MOVE, 0.80, 1, 'The board opens', lambda v:
        at(0, breeze(0.75, 500, 1400), 0.4) + at(0.1, ripple(0.6, 8), 0.15)
        + run(mallet, 'D4 G4 A4 D5', 0.08, 0, 0.6, 0.9, length=0.12)),
    'SfxDailySudoku': (REWARD, 0.7, 1, 'The puzzle of the day waits', lambda v:
        at(0, paper(0.12, 8), 0.4) + run(kalimba, 'G5 D5 G5', 0.10, 0.02, length=0.22)),
    'SfxDailySudokuToCalendar': (MOVE, 0.55, 1, 'The day flies to its calendar', lambda v:
        at(0, breeze(0.5, 500, 1700, 0.5)) + run(mallet, 'D5 G5', 0.20, 0, 0.35, length=0.12)),
    'SfxDailySudokuMark': (REWARD, 0.6, 1, 'The day is stamped', lambda v:
        at(0, tick('G4', 0.02), 0.8) + at(0, paper(0.05, 4), 0.4) + chord(kalimba, 'G5 B5', 0.02, 0.9, length=0.25)),
    'SfxDailySudokuMonth': (PARTY, 2.6, 1, 'The whole month is done', lambda v:
        at(0, pad('G3 D4 B4', 2.5), 0.5) + run(bell, 'B5 D6 E6 D6', 0.17) + chord(kalimba, 'G4 D5 G5 B5', 0.72, 1.2)),
    'SfxDailySudokuGet': (REWARD, 0.8, 1, 'The cup goes to its place', lambda v:
        at(0, breeze(0.55, 600, 1700, 0.5), 0.45) + run(kalimba, 'D5 G5', 0.32, 0, 0.9, length=0.2)),
    'ButtonClaim': (REWARD, 0.45, 1, 'It is yours', lambda v:
        at(0, tick('G5', 0.010), 0.6) + run(kalimba, 'D5 B5', 0.06, length=0.14)),
    'SfxCompetitionMove': (MOVE, 0.45, 3, 'A boat sails on', lambda v:
        at(0, breeze(0.42, 450 + 60 * v, 1100 + 120 * v), 0.45) + at(0, ripple(0.42), 0.7)),
    'SfxCompetitionPlayerMove': (MOVE, 0.50, 3, 'Your boat sails on', lambda v:
        at(0, breeze(0.45, 500, 1300), 0.35) + at(0, ripple(0.45, 5), 0.2)
        + run(marimba, pick('G4,D5 A4,E5 D5,G5', v), 0.10, length=0.12)),
    'SfxCompetitionFinish': (PARTY, 1.5, 1, 'The boats are in', lambda v:
        at(0, breeze(0.9, 1500, 600), 0.25) + at(0, ripple(0.8, 9), 0.15)
        + chord(pluck, 'D4 A4 D5', 0, 0.9) + chord(pluck, 'G4 D5 G5 B5', 0.24, 1.1)),
    'SfxCompetitionCup': (PARTY, 2.4, 1, 'A cup for you', lambda v:
        at(0, pad('G3 D4 G4', 2.3), 0.5) + chord(pluck, 'G4 B4 D5') + chord(pluck, 'A4 D5 E5', 0.26)
        + chord(pluck, 'B4 D5 G5', 0.52, 1.1) + run(bell, 'B5 D6 G6', 0.12, 0.55, 0.5)),
    'SfxCompetitionCupSave': (REWARD, 0.7, 1, 'The cup stands on the shelf', lambda v:
        at(0, tick('D5', 0.014), 0.7) + chord(pluck, 'G4 D5 G5', 0.04, length=0.2)),
    'SfxBoosterActivation': (REWARD, 0.8, 1, 'The booster is on', lambda v:
        at(0, breeze(0.6, 500, 2000, 0.5), 0.3) + run(pluck, 'G4 A4 B4 D5 G5', 0.07, grow=1.06, length=0.25)),
    'SfxBoosterOffer': (REWARD, 0.6, 1, 'A booster is offered', lambda v:
        run(pluck, 'D5 E5 A5', 0.08, length=0.22)),
    'SfxBoosterPointIncome': (REWARD, 0.40, 3, 'More points come in', lambda v:
        at(0, drop(pick('G5 A5 B5', v), 0.05)) + at(0.05, kalimba(pick('D6 E6 G6', v), 0.14), 0.5)),
    'SfxAllNotesEnable': (REWARD, 0.6, 1, 'All notes are filled in', lambda v:
        at(0, paper(0.3, 24), 0.5) + run(mallet, 'D5 E5 G5 A5 B5', 0.05, 0, 0.9, length=0.14)),
    'SfxAllNotesDisable': (REWARD, 0.5, 1, 'The filled-in notes are gone', lambda v:
        at(0, paper(0.25, 18, 600, 2300), 0.5) + run(mallet, 'A5 G5 E5 D5', 0.05, 0, 0.9, length=0.12)),
    'SfxNumberComplete': (REWARD, 0.6, 1, 'All places of this digit are found', lambda v:
        run(kalimba, 'G5 B5', 0.07, length=0.24) + at(0, marimba('G4', 0.12), 0.5)),
    'SfxNumberSelection': (TOUCH, 0.08, 3, 'This digit is in hand', lambda v:
        at(0, tick('G5', 0.006), 0.6) + at(0, marimba(pick('G5 A5 B5', v), 0.025), 0.7)),
    'SfxRocketMove': (MOVE, 0.55, 3, 'A rocket climbs', lambda v:
        at(0, breeze(0.5, 450, 1600 + 200 * v, 0.5)) + at(0.02, drop(pick('G4 A4 B4', v), 0.09, 0.5), 0.4)),
    'SfxRaceOver': (PARTY, 1.5, 1, 'The race has ended', lambda v:
        at(0, pad('G3 D4 A4', 1.4), 0.4) + chord(pluck, 'D5 A5')
        + chord(pluck, 'B4 G5', 0.18) + chord(pluck, 'A4 D5 A5', 0.40)),
    'SfxBoosterX2': (REWARD, 0.55, 1, 'Points count twice', lambda v:
        run(pluck, 'G5 G5', 0.10, length=0.2) + run(bell, 'B5 D6', 0.10, 0, 0.5, length=0.2)),
    'SfxOfferPlateShow': (MOVE, 0.40, 1, 'An offer slides in', lambda v:
        at(0, breeze(0.35, 600, 1300), 0.6) + run(mallet, 'A4 D5', 0.10, 0.04, 0.7, length=0.10)),
    'SfxPopupOffer': (REWARD, 0.7, 1, 'A question with a gift in it', lambda v:
        at(0, paper(0.10, 7), 0.4) + run(kalimba, 'G4 A4 D5', 0.09, 0.02, length=0.25)),
    'SfxPopupResource': (REWARD, 0.8, 1, 'You got something', lambda v:
        at(0, paper(0.10, 7), 0.4) + run(kalimba, 'D5 G5', 0.09, 0.02, length=0.3)
        + chord(bell, 'B5 D6', 0.2, 0.7, length=0.3)),
    'SfxCounterPlateShow': (MOVE, 0.30, 1, 'A count slides in', lambda v:
        at(0, breeze(0.28, 700, 1400)) + at(0.02, tick('G5', 0.010), 0.6)),
    'SfxCounterPlateHide': (MOVE, 0.30, 1, 'The count slides out', lambda v:
        at(0, breeze(0.28, 1400, 700)) + at(0.02, tick('D5', 0.010), 0.6)),
    'SfxResourceFly': (MOVE, 1.00, 1, 'It flies to your store', lambda v:
        at(0, drop('D5', 0.04), 0.6) + at(0.12, breeze(0.7, 600, 1700, 0.5)) + at(0.76, drop('G5', 0.05), 0.7)),
    'SfxEventTutorial': (REWARD, 0.8, 1, 'Something new is open', lambda v:
        at(0, drop('D5')) + run(kalimba, 'G5 A5 D6', 0.10, 0.08, 0.8, length=0.24)),
    'SfxEventProgress1': (REWARD, 0.7, 1, 'The event moves on', lambda v:
        at(0, breeze(0.5, 600, 1500), 0.2) + run(marimba, 'D5 E5 G5', 0.09, length=0.18)),
    'SfxEventProgress2': (REWARD, 0.7, 2, 'And on again', lambda v:
        at(0, breeze(0.5, 700, 1700), 0.2) + run(marimba, pick('E5,G5,A5 G5,A5,B5', v), 0.09, length=0.18)),
    'SfxEventCounter': (COUNT, 0.06, 3, 'Event points are counted', lambda v:
        at(0, mallet(pick('G5 A5 B5', v), 0.018)) + at(0, tick('D6', 0.004), 0.3)),
    'SfxPostcardsScreenRegular': (REWARD, 0.8, 1, 'Postcards are laid out', lambda v:
        at(0, paper(0.3, 16), 0.6) + chord(pluck, 'G4 D5 A5', 0.06, length=0.35)),
    'SfxPostcardsCongratulations': (PARTY, 2.6, 1, 'The postcard is whole', lambda v:
        at(0, pad('G3 D4 B4', 2.5), 0.45) + at(0, paper(0.3, 14), 0.4) + run(kalimba, 'E5 G5 A5 B5 D6', 0.14)
        + chord(pluck, 'G4 D5 G5 B5', 0.74, 1.2)),
    'SfxPostcardsCompleted': (COMFORT, 1.5, 1, 'Time is up; a new card will come', lambda v:
        at(0, pad('E4 G4 B4', 1.4), 0.3) + at(0, paper(0.2, 10), 0.3) + run(pluck, 'B4 G4 A4 E4', 0.17, length=0.35)),
    'SfxAchievementRare': (PARTY, 2.2, 1, 'A rare achievement', lambda v:
        at(0, pad('G3 D4 G4', 2.1), 0.45) + run(kalimba, 'D5 G5 B5', 0.10) + run(bell, 'E6 D6 G6', 0.14, 0.32, 0.75)),
    'SfxAchievementRegular': (PARTY, 1.3, 1, 'An achievement', lambda v:
        run(kalimba, 'D5 G5', 0.10) + chord(bell, 'B5 D6', 0.20, 0.8, length=0.4) + at(0, marimba('G4', 0.25), 0.5)),
    'SfxLevelSetLevelCompleted': (PARTY, 1.4, 1, 'A level of the path is done', lambda v:
        run(marimba, 'G4 A4 B4 D5', 0.10, length=0.25) + chord(kalimba, 'G5 B5', 0.40, 1.1)),
    'SfxLevelSetLevelUnlocked': (REWARD, 0.7, 1, 'The next level is open', lambda v:
        at(0, tick('D5', 0.012), 0.6) + run(marimba, 'D5 A5', 0.11, 0.03, length=0.2)
        + at(0.14, drop('D6', 0.05), 0.3)),
    'SfxLevelSetAchievement': (PARTY, 1.8, 1, 'The set gives its achievement', lambda v:
        at(0, pad('G3 D4 G4', 1.7), 0.4) + run(kalimba, 'G4 D5 B5', 0.11) + chord(bell, 'G5 B5 E6', 0.33, 0.5)
        + chord(bell, 'G5 B5 D6', 0.55, 0.9)),
    'SfxLevelSetCompleted': (PARTY, 2.9, 1, 'The whole set is done', lambda v:
        at(0, pad('G3 D4 G4 B4', 2.8), 0.6) + run(marimba, 'G4 A4 B4 D5 E5 G5', 0.10)
        + run(kalimba, 'B5 A5 B5 D6', 0.13, 0.62) + chord(bell, 'G5 B5 D6 G6', 1.16, 1.1, length=0.8)),
    'PopUpVsLeave': (COMFORT, 0.5, 1, 'Do you want to leave?', lambda v:
        at(0, paper(0.10, 6), 0.3) + run(mallet, 'E4 A4', 0.11, 0.01, length=0.14)),
    'SfxVsCount': (ENTRY, 0.20, 3, 'The count rolls on by one', lambda v:
        at(0, tick('D5', 0.006), 0.4) + at(0.02, marimba(pick('B4 D5 E5', v), 0.07))),
    'SfxVsFinalShow': (PARTY, 1.3, 1, 'The battle is decided', lambda v:
        at(0, breeze(0.5, 500, 1500), 0.3) + chord(pluck, 'G4 D5', 0, 0.9) + chord(pluck, 'A4 D5 A5', 0.22, 1.1)),
    'SfxVsFound': (REWARD, 0.7, 1, 'Your rival is here', lambda v:
        at(0, tick('G5', 0.010), 0.6) + chord(marimba, 'D5 G5', 0.01, length=0.16)
        + chord(marimba, 'E5 A5', 0.12, length=0.2)),
    'SfxVsHide': (MOVE, 0.40, 1, 'Two cards slide apart', lambda v:
        at(0, breeze(0.38, 1500, 600)) + at(0, paper(0.12, 6), 0.4)),
    'SfxVsLose': (COMFORT, 1.4, 1, 'The rival was faster', lambda v:
        at(0, pad('E4 B4', 1.3), 0.3) + run(kalimba, 'D5 B4 E4', 0.20, length=0.35)),
    'SfxVsSearchClick': (COUNT, 0.06, 4, 'Cards are leafed through', lambda v:
        at(0, tick(pick('A5 B5 A5 B5', v), 0.006)) + at(0, paper(0.035, 3), 0.4)),
    'SfxVsShow': (MOVE, 0.50, 1, 'Two cards slide together', lambda v:
        at(0, breeze(0.40, 600, 1500, 0.6)) + at(0.26, tick('G4', 0.02), 0.8) + at(0.26, tick('D5', 0.015), 0.5)),
    'SfxVsTrophyShow': (PARTY, 1.6, 1, 'A trophy steps into the light', lambda v:
        at(0, pad('G3 D4 G4', 1.5, 0.15), 0.5) + run(pluck, 'G4 B4 D5 G5', 0.11) + run(bell, 'B5 D6', 0.12, 0.48, 0.7)),
    'SfxVsTrophyToPlace': (REWARD, 0.8, 1, 'The trophy takes its place', lambda v:
        at(0, breeze(0.5, 1600, 700, 0.5), 0.3) + run(pluck, 'D5 G4', 0.45, 0, 0.9, length=0.2)),
    'SfxVsWin': (PARTY, 2.0, 1, 'You won', lambda v:
        at(0, pad('G3 D4 B4', 1.9), 0.45) + run(marimba, 'D5 D5 G5', 0.11) + chord(kalimba, 'G4 B5 D6', 0.36, 1.2)),
    'SfxVsEventWin': (PARTY, 2.8, 1, 'You won it all', lambda v:
        at(0, pad('G3 D4 G4 B4', 2.7), 0.55) + run(marimba, 'D5 D5 G5 B5', 0.12) + chord(pluck, 'A4 E5 A5', 0.50)
        + chord(pluck, 'G4 D5 G5 B5', 0.78, 1.2) + run(bell, 'D6 E6 G6', 0.14, 0.82, 0.5)),
    'SfxVsEventLose': (COMFORT, 1.6, 1, 'Over for now; next time', lambda v:
        at(0, pad('E4 G4 B4', 1.5), 0.35) + run(kalimba, 'E5 D5 B4 E4', 0.18, length=0.35)),
    'SfxClimbRaceMove': (MOVE, 0.40, 3, 'A climber takes a step', lambda v:
        at(0, tick('D5', 0.012), 0.7) + at(0.03, paper(0.12, 6), 0.4)
        + run(mallet, pick('D4,A4 E4,B4 G4,D5', v), 0.09, 0, 0.8, length=0.09)),
}
EFFECTS = {name: Effect(*row) for name, row in EFFECTS.items()}


# ---- The check ----

def decoded(path):
    raw = subprocess.run(['oggdec', '-Q', '-R', '-o', '-', str(path)], capture_output=True, check=True).stdout
    return np.frombuffer(raw, '<i2')


def measure(name, path):
    """Measures one file; returns its numbers and whatever breaks a rule."""
    kind = EFFECTS[name].kind
    signal = decoded(path).reshape(-1, kind.channels) / 32768
    mono = signal.mean(1)
    level = np.max(np.abs(signal), 1)
    peak = level.max()
    spectrum = np.abs(np.fft.rfft(mono, 2 ** 18))
    frequency = np.fft.rfftfreq(2 ** 18, 1 / RATE)
    high = frequency > 6000
    strongest = frequency[np.argmax(spectrum)]
    steps = 12 * np.log2(strongest / 440) + 9
    cents = 100 * min(((steps - note + 6) % 12 - 6 for note in SCALE.values()), key=abs)
    near = spectrum[(frequency > strongest / 1.5) & (frequency < strongest * 1.5)]
    tonal = spectrum.max() > 8 * np.median(near)
    m = {
        'seconds': len(signal) / RATE,
        'loud': loudness(signal),
        'rms': 10 * np.log10(np.mean(signal ** 2)),
        'peak': 20 * np.log10(peak),
        'dc': 20 * np.log10(np.max(np.abs(signal.mean(0))) + 1e-9),
        'start': 1000 * np.argmax(level > 0.03 * peak) / RATE,
        'end': 20 * np.log10(np.max(level[-130:]) + 1e-6),
        'high': 20 * np.log10(spectrum[high].max() / spectrum.max()),
        'hertz': strongest,
        'cents': cents if tonal else np.nan,
        'mono': 10 * np.log10(np.mean(mono ** 2) / np.mean(signal ** 2)),
    }
    rules = [
        ('length', kind.shortest - 0.001 <= m['seconds'] <= kind.longest + 0.001),
        ('loudness', abs(m['loud'] - kind.loudness) < 1),
        ('peak', m['peak'] <= -3), ('offset', m['dc'] < -60), ('start', m['start'] <= 5), ('end', m['end'] < -60),
        ('harsh', m['high'] < -30), ('pitch', abs(cents) < 20 or not tonal), ('mono', m['mono'] > -2),
    ]
    return m, [rule for rule, kept in rules if not kept]


def check(names, verbose):
    broken = 0
    for name in names:
        for path in files(name):
            m, faults = measure(name, path)
            broken += bool(faults)
            if verbose or faults:
                numbers = ' '.join(f'{key} {value:.2f}' for key, value in m.items())
                print(f'{path.stem:30}{EFFECTS[name].kind.name:12}{numbers}', *(fault.upper() for fault in faults))
    total = sum(path.stat().st_size for path in FOLDER.glob('*.ogg'))
    print(f'{sum(len(files(n)) for n in names)} files checked, {broken} break a rule; all sounds: {total / 1e6:.2f} MB')
    return broken


def table():
    rows = [f'{name} | {e.says} | {e.seconds:.2f} | {e.variants}' for name, e in EFFECTS.items()]
    half = (len(rows) + 1) // 2
    print('| Effect | Tells the player | s | n ' * 2 + '|\n' + '|---' * 8 + '|')
    for left, right in zip(rows[:half], rows[half:] + ['| | |']):
        print(f'| {left} | {right} |')


def main():
    options = sys.argv[1:]
    if '--table' in options:
        return table()
    names = [name for name in options if name in EFFECTS] or list(EFFECTS)
    if '--check' not in options:
        FOLDER.mkdir(exist_ok=True)
        for name in names:
            for variant, path in enumerate(files(name)):
                write(path, render(name, variant))
    return 1 if check(names, '--check' in options) else 0


if __name__ == '__main__':
    sys.exit(main())

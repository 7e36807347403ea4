pragma Singleton
import QtQuick
import Tessellane.Components

// How difficult and how long a game was, wherever that is told.
QtObject {
    readonly property color done: Theme.shade("#0B7F59", "#34D399")
    readonly property color play: "#7C5CFF"
    // Below white letters.
    readonly property color doneButton: "#2E7D32"
    readonly property color playButton: "#6C4BF5"

    // From 1 for an easy one to 4.
    function difficultyColor(level: int): color {
        return ["#10B981", "#F59E0B", "#EF4444", "#7C3AED"][level - 1] ?? "#9E9E9E"
    }
    function difficultyText(level: int): string {
        const key = ["coloringHomeDifficultyEasy", "coloringHomeDifficultyMedium", "coloringHomeDifficultyHard",
                     "coloringHomeDifficultyExtreme"][level - 1]
        return key ? Texts.translate(key) : ""
    }
    // Such as "1h 2m 5s"; in a narrow place without the gaps.
    function durationText(seconds: var, gap = " "): string {
        if (seconds < 1)
            return "--"
        const hours = Math.floor(seconds / 3600)
        const minutes = Math.floor(seconds / 60) % 60
        return [hours ? hours + "h" : "", hours || minutes ? minutes + "m" : "", seconds % 60 + "s"]
            .filter(Boolean).join(gap)
    }
}

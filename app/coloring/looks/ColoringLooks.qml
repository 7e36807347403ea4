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
}

pragma Singleton
import QtQuick
import Tessellane.Components

// How the states of a bead task are named and coloured everywhere. They come in this order.
QtObject {
    readonly property var order: ["doing", "todo", "done", "cancelled"]

    function label(status: string): string {
        return Texts.translate({
            todo: "workflowStatusTodo",
            doing: "workflowStatusDoing",
            done: "workflowStatusDone",
            cancelled: "beadTaskStatusCancelled"
        }[status])
    }
    function color(status: string): color {
        return {todo: "#f59e0b", doing: "#8b5cf6", done: "#4e9f5b", cancelled: "#94a3b8"}[status]
    }
    function symbol(status: string): string {
        return {todo: "schedule", doing: "play_arrow", done: "check_circle", cancelled: "block"}[status]
    }
    // For texts in the same tone.
    function inkColor(status: string): color {
        return {
            todo: AppColors.warning,
            doing: AppColors.accent,
            done: AppColors.success,
            cancelled: AppColors.textSecondary
        }[status]
    }
    // Below white texts.
    function gradient(status: string): var {
        return {
            todo: ["#A3651A", "#8F5510"],
            done: ["#43844D", "#356C3E"],
            cancelled: ["#66768D", "#56657B"]
        }[status] ?? AppColors.mainGradient
    }
    // Around small pictures.
    function frameColor(status: string): color {
        return {
            todo: Theme.shade("#2563eb", "#60a5fa"),
            doing: Theme.shade("#f59e0b", "#fbbf24"),
            done: Theme.shade("#16a34a", "#4ade80"),
            cancelled: "#94a3b8"
        }[status]
    }
}

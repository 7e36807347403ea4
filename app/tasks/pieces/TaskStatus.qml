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

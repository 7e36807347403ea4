pragma Singleton
import QtQuick
import Tessellane.Account
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The tools as the user sees them, in the order of the tool bar.
QtObject {
    readonly property var entries: [
        {tool: "pan", icon: "pan_tool_alt", label: "toolPan", shortcut: "toolPan"},
        {tool: "pen", icon: "edit", label: "toolPen", shortcut: "toolPen"},
        {tool: "eraser", icon: "cleaning_services", label: "toolEraser", shortcut: "toolEraser"},
        {tool: "bucket", icon: "format_color_fill", label: "toolBucket", shortcut: "toolBucket"},
        {tool: "select", icon: "select_all", label: "toolSelect", shortcut: "toolSelect"},
        {tool: "eyedropper", icon: "colorize", label: "toolEyedropper", shortcut: "toolEyedropper"},
        {tool: "line", icon: "show_chart", label: "toolLine", shortcut: "toolLine"},
        {tool: "text", icon: "text_fields", label: "toolText", shortcut: "toolText"},
        {tool: "gradient", icon: "gradient", label: "toolGradient", shortcut: "toolGradient"},
        {tool: "stampShape", icon: "interests", label: "toolStampShape", shortcut: "toolStamp", stressed: true},
        {tool: "ai", icon: "auto_awesome", label: "toolAi", smallestSide: AiWorkspace.ShortestSide},
        {tool: "adjust", icon: "tune", label: "toolAdjust", needsFloating: true}
    ]

    // Takes a tool into the hand, with the choice that comes first with it.
    function take(drawing: Drawing, tool: string) {
        const takeNow = () => FloatingGuard.takeTool(drawing, tool, () => {
            if (tool === "stampShape")
                Layers.open("Tessellane.Editor/StampShapePicker", {drawing}, id => { if (id) Tools.stampShape = id })
            else if (tool === "colorReplace")
                ColorTools.replaceColors(drawing)
        })
        if (tool === "ai")
            LoginPrompt.ask(Texts.translate("voziruroLoginBody"), mayGoOn => { if (mayGoOn) takeNow() },
                            LoginPrompt.GuestsToo)
        else
            takeNow()
    }

    // Lets the user choose a pattern of the gallery to place on his canvas.
    function placeMotif(drawing: Drawing) {
        FloatingGuard.settle(drawing, () => PatternPlacer.placeMotif(drawing, ColorChoice.document.brandKey))
    }

    // Only a key takes the tool that replaces colours.
    function iconOf(tool: string): string {
        return tool === "colorReplace" ? "palette" : entries.find(entry => entry.tool === tool)?.icon ?? ""
    }
}

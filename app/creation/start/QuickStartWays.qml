import QtQuick
import Tessellane.Components
import Tessellane.Creation

// What a pattern can begin with besides an empty canvas, and how each of them begins.
Item {
    id: ways

    // What the user calls the new pattern, if he does.
    property string name

    readonly property var all: [
        {icon: "photo_filter", tone: "accent", key: "homeToolImageToPixel", hint: "homeToolImageToPixelSubtitle",
            begin: chooseConversion},
        {icon: "folder_open", tone: "warning", key: "homeActionOpenFile", hint: "homeActionOpenFileSubtitle",
            begin: () => start.openProjectFile()},
        {icon: "grid_on", tone: "success", key: "chartExtractEntryTitle", hint: "chartExtractEntrySubtitle",
            begin: () => charts.read(name)},
        {icon: "brush", tone: "danger", key: "textToPixelEntryTitle", hint: "textToPixelInputLabel",
            begin: tellItComesLater},
        {icon: "collections", tone: "accentStrong", key: "motifAtlasTitle", hint: "motifAtlasSubtitle",
            begin: () => Router.push("motifAtlas")}
    ]

    function tellItComesLater() { Layers.showToast(Texts.translate("comesLater")) }

    function chooseConversion() {
        Layers.open("Tessellane.Creation/ConversionModeSheet", {}, mode => {
            if (mode === "fast")
                start?.pickPhoto()
            else if (mode === "pro")
                ways?.tellItComesLater()
        })
    }

    ChartEntry { id: charts }
    QuickStart {
        id: start
        onPhotoPicked: input => Router.pushView("Tessellane.Creation/ImageToPixelCropPage", {input},
                                                pattern => { if (pattern) start.openNew(pattern) })
    }
}

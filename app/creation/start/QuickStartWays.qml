import QtQuick
import Tessellane.Components
import Tessellane.Creation

// What a pattern can begin with besides an empty canvas, and how each of them begins. The first one suits most people.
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
            begin: () => charts.read(name), isMissing: !charts.hasReader},
        {icon: "brush", tone: "danger", key: "textToPixelEntryTitle", hint: "textToPixelInputLabel",
            begin: () => start.describe()},
        {icon: "collections", tone: "accentStrong", key: "motifAtlasTitle", hint: "motifAtlasSubtitle",
            begin: () => Router.push("motifAtlas")}
    ].filter(way => !way.isMissing)

    function chooseConversion() {
        Layers.open("Tessellane.Creation/ConversionModeSheet", {}, mode => {
            if (mode === "fast")
                start?.pickPhoto()
            else if (mode === "pro")
                start?.redraw()
        })
    }

    // Opens a page that closes with a pattern, or with nothing.
    function askPage(view: string, properties: var) {
        Router.pushView("Tessellane.Creation/" + view, properties,
                        pattern => { if (pattern) start?.openNew(pattern) })
    }

    ChartEntry { id: charts }
    QuickStart {
        id: start
        onPhotoPicked: input => ways.askPage("ImageToPixelCropPage", {input})
        onMayDescribe: ways.askPage("TextToPixelPage", {})
        onMayRedraw: Router.pushView("Tessellane.Creation/AiConvertTasksPage")
    }
}

import QtQuick
import Tessellane.Account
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
            begin: describe},
        {icon: "collections", tone: "accentStrong", key: "motifAtlasTitle", hint: "motifAtlasSubtitle",
            begin: () => Router.push("motifAtlas")}
    ].filter(way => !way.isMissing)

    function chooseConversion() {
        Layers.open("Tessellane.Creation/ConversionModeSheet", {}, mode => {
            if (mode === "fast")
                start?.pickPhoto()
            else if (mode === "pro")
                LoginPrompt.ask(Texts.translate("loginPromptMessage"), isSignedIn => {
                    if (isSignedIn)
                        Router.pushView("Tessellane.Creation/AiConvertTasksPage")
                }, LoginPrompt.GuestsToo)
        })
    }

    function describe() {
        start.beginHere()
        LoginPrompt.ask(Texts.translate("loginPromptMessage"), isSignedIn => {
            if (isSignedIn)
                ways?.askPage("TextToPixelPage", {})
        }, LoginPrompt.GuestsToo)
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
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Console

// The settings of the service, for everybody.
Page {
    id: page

    // The fields find it here.
    readonly property Form form: settings
    readonly property bool searches: settings.keyword !== ""

    function refresh() { settings.refresh() }

    title: Texts.translate("adminGlobalConfig")
    breadth: Metrics.Broad
    actions: IconButton {
        icon.name: "refresh"
        text: Texts.translate("commonRefresh")
        loading: settings.refreshing.running
        enabled: !settings.sending.running
        onClicked: page.refresh()
    }
    head: [
        SearchInputField {
            width: parent.width
            visible: settings.count > 0
            placeholderText: Texts.translate("adminConfigSearchFieldHint")
            onTextChanged: typing.restart()
            onAccepted: settings.keyword = text

            Timer { id: typing; interval: parent.text ? 400 : 0; onTriggered: settings.keyword = parent.text }
        },
        CategoryStrip { width: parent.width; visible: settings.count > 0 && !page.searches; settings: settings }
    ]

    foot: PageButton {
        id: saving
        isOffered: settings.edited.length > 0
        symbol: "save"
        text: Texts.translate("adminConfigSaveChanges", {count: settings.edited.length})
        loading: settings.sending.running
        onClicked: settings.submit()
    }

    ServiceSettings { id: settings }
    ColumnPane {
        margin: page.margin
        topPadding: 16
        bottomPadding: saving.room
        spacing: 20
        enabled: !settings.sending.running

        Repeater {
            model: settings.sections

            Column {
                id: section

                required property var modelData
                readonly property var look: SettingLooks.categories[modelData.category]

                width: parent.width
                spacing: 10

                Row {
                    visible: !page.searches
                    spacing: 8

                    Icon {
                        anchors.verticalCenter: parent.verticalCenter
                        name: section.look.symbol
                        size: 20
                        color: section.look.tone
                    }
                    Label {
                        anchors.verticalCenter: parent.verticalCenter
                        text: section.look.label
                        size: 16
                        font.weight: 700
                        color: section.look.tone
                        Accessible.role: Accessible.Heading
                    }
                    ToneLabel { text: section.modelData.rows.length; tone: section.look.tone }
                }
                Repeater {
                    model: section.modelData.rows

                    SettingCard {
                        required property var modelData

                        width: parent.width
                        settings: page.form
                        row: modelData
                        showsCategory: page.searches
                    }
                }
            }
        }
    }
    LoadingAnimation {
        anchors.centerIn: parent
        visible: settings.loading.running || (settings.searching.running && settings.sections.length === 0)
    }
    LoadFailedView {
        anchors.centerIn: parent
        width: Math.min(parent.width - 48, 420)
        visible: failure !== "" && settings.sections.length === 0
        failure: settings.loading.failure || settings.searching.failure
        onRetry: settings.refresh()
    }
    EmptyStateView {
        anchors.centerIn: parent
        width: Math.min(parent.width - 48, 420)
        visible: page.searches && settings.sections.length === 0 && !settings.searching.running
            && settings.searching.failure === ""
        icon: "search_off"
        title: Texts.translate("adminConfigNoMatch")
    }
}

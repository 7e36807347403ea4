import QtQuick
import Tessellane.Api
import Tessellane.Components

// The frame of the pages about credits: a column of cards. Their values are loaded anew whenever the page is opened,
// shown again or asked to.
DecoratedPage {
    id: page

    default property alias cards: column.content
    // LoadedValues.
    required property var values
    readonly property bool loading: values.some(value => value.loading)
    property bool tellsFailure: false

    function loadAnew() {
        tellsFailure = true
        for (const value of values) {
            if (!value.loading)
                value.refresh()
        }
    }

    function refresh() {
        Auth.refresh()
        loadAnew()
    }

    actions: IconButton {
        text: Texts.translate("commonRefresh")
        icon.name: "refresh"
        loading: page.loading
        onClicked: page.refresh()
    }
    Keys.onPressed: event => {
        event.accepted = event.matches(StandardKey.Refresh)
        if (event.accepted)
            refresh()
    }
    Component.onCompleted: loadAnew()
    onVisibleChanged: if (visible) loadAnew()
    onLoadingChanged: {
        // Where there is nothing yet, the page itself tells why.
        const failed = values.find(value => value.failure && value.value !== undefined)
        if (!loading && tellsFailure && failed)
            Layers.tellFailure(Texts.translate(failed.failure))
        tellsFailure = tellsFailure && loading
    }

    content: ColumnPane { id: column; spacing: 12 }
}

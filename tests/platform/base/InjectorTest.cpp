/*
 * Checks how the injector builds objects on demand and links them through Inject members. The
 * fixture makes a fresh injector current for each test, and inject<T>() as well as the Inject
 * members look their objects up there. The cases cover objects that need each other, several names
 * for one object, a mapping that comes late and a constructor that throws.
 */
#include "platform/base/Injector.h"

namespace {

struct Egg;
struct Hen : Object {
    // Hen and Egg point at each other. Each init checks that the other's link leads back to
    // itself, which works only if both objects can be found before either init has finished.
    Inject<Egg> egg;
    bool sawEgg = false;
    void init() override;
};
struct Egg : Object {
    Inject<Hen> hen;
    bool sawHen = false;
    void init() override { sawHen = hen->egg.operator->() == this; }
};
// Defined down here because it looks into Egg, which is incomplete at the declaration of Hen.
void Hen::init() { sawEgg = egg->hen.operator->() == this; }

struct IVoice {
    virtual ~IVoice() = default;
};
struct ISong {
    virtual ~ISong() = default;
};
struct Singer : Object, IVoice, ISong {};

struct Fragile : Object {
    Inject<Hen> hen;
    Fragile() {
        // exchange returns the old value: the first construction finds false and throws, the
        // second finds true and succeeds.
        if (!std::exchange(wasBroken, true)) throw std::runtime_error("broken");
    }
    inline static bool wasBroken = false;
};

struct InjectorTest : testing::Test {
    Ref<Injector> injector = make<Injector>();
    void SetUp() override { Injector::setCurrent(injector.get()); }
};

TEST_F(InjectorTest, ClosesCircles) {
    injector->map<Hen>();
    injector->map<Egg>();
    EXPECT_TRUE(inject<Hen>()->sawEgg);
    EXPECT_TRUE(inject<Egg>()->sawHen);
    // A weak pointer watches the hen without holding it. Once the injector is gone the hen has to
    // go too, so the circle of links must not keep itself alive.
    const std::weak_ptr<Hen> hen = inject<Hen>();
    injector = nullptr;
    EXPECT_TRUE(hen.expired());
}

TEST_F(InjectorTest, OneInstanceForEachMappingAndForAllItsNames) {
    // Each map() has an instance of its own, so the two interfaces get two Singers. mapShared()
    // adds a name to an existing mapping, and Singer yields the object behind IVoice.
    injector->map<IVoice, Singer>();
    injector->map<ISong, Singer>();
    injector->mapShared<Singer, IVoice>();
    // Pointers to the two interfaces cannot be compared with each other, so both are cast to their
    // common Object base.
    EXPECT_NE(dynamic_cast<Object*>(inject<IVoice>().get()), dynamic_cast<Object*>(inject<ISong>().get()));
    EXPECT_EQ(dynamic_cast<Object*>(inject<IVoice>().get()), inject<Singer>().get());
}

TEST_F(InjectorTest, NamesWhatIsNotMappedAndFindsItLater) {
    // Created before there is a mapping: the lookup happens on use, and a failed one is not
    // remembered.
    const Inject<Singer> singer;
    try {
        singer->init();
        FAIL();
    } catch (const std::logic_error& error) {
        EXPECT_NE(std::string(error.what()).find("Singer"), std::string::npos);
    }
    injector->map<Singer>();
    EXPECT_EQ(singer.operator->(), inject<Singer>().get());
    const auto restarted = make<Injector>();
    restarted->map<Singer>();
    // The same Inject has to follow the change of the current injector and must not keep a pointer
    // into the old one, which is released in the next line.
    Injector::setCurrent(restarted.get());
    injector = nullptr;
    EXPECT_EQ(singer.operator->(), inject<Singer>().get());
}

TEST_F(InjectorTest, AFailedConstructorLeavesNothingHalfBuilt) {
    injector->map<Hen>();
    injector->map<Egg>();
    injector->map<Fragile>();
    // The flag is static and outlives a test, so it is reset for repeated runs in one process.
    Fragile::wasBroken = false;
    EXPECT_THROW(inject<Fragile>(), std::runtime_error);
    EXPECT_TRUE(inject<Fragile>()->hen->sawEgg);
}

}  // namespace

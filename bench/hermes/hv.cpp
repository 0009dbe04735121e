// hv a.hbc b.hbc …: runs bytecode files one after another in one runtime, and then its tasks.
// `cpuMs()` gives scripts this thread's processor time.
#include "hermes/BCGen/HBC/BCProvider.h"
#include "hermes/ConsoleHost/ConsoleHost.h"
#include "hermes/Support/MemoryBuffer.h"
#include "hermes/VM/Callable.h"
#include "hermes/VM/JSObject.h"
#include "hermes/VM/Runtime.h"
#include "hermes/VM/StringPrimitive.h"
#include "llvh/Support/MemoryBuffer.h"
#include "llvh/Support/raw_ostream.h"
#include <ctime>
#include <string>

using namespace hermes;

static vm::CallResult<vm::HermesValue> cpuMs(void *, vm::Runtime &) {
  struct timespec t;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &t);
  return vm::HermesValue::encodeTrustedNumberValue(t.tv_sec * 1e3 + t.tv_nsec / 1e6);
}

static void defineCpuMs(vm::Runtime &runtime) {
  vm::GCScopeMarkerRAII marker{runtime};
  auto name = runtime.ignoreAllocationFailure(
      runtime.getIdentifierTable().getSymbolHandle(runtime, llvh::createASCIIRef("cpuMs"))).get();
  auto function = vm::NativeFunction::create(
      runtime, runtime.functionPrototype, vm::Runtime::makeNullHandle<vm::Environment>(), nullptr, cpuMs, name, 0,
      vm::Runtime::makeNullHandle<vm::JSObject>());
  (void)vm::JSObject::defineOwnProperty(
      runtime.getGlobal(), runtime, name, vm::DefinePropertyFlags::getNewNonEnumerableFlags(), function);
}

int main(int argc, char **argv) {
  if (argc < 2) return 2;
  auto heap = vm::GCConfig::Builder().withMaxHeapSize(3072u << 20).withName("hv").build();
  auto runtime = vm::Runtime::create(vm::RuntimeConfig::Builder()
      .withGCConfig(heap)
      .withES6Proxy(true)
      .withIntl(true)
      .withMicrotaskQueue(true)
      .withEnableHermesInternal(true)
      .withMaxNumRegisters(1024 * 1024)
      .build());
  vm::GCScope scope(*runtime);
  ConsoleHostContext context{*runtime};
  std::string first = argv[1];
  installConsoleBindings(*runtime, context, nullptr, &first);
  defineCpuMs(*runtime);

  bool hasFailed = false;
  auto settle = [&](vm::ExecutionStatus status) {
    if (status == vm::ExecutionStatus::EXCEPTION) {
      hasFailed = true;
      llvh::outs().flush();
      runtime->printException(llvh::errs(), runtime->makeHandle(runtime->getThrownValue()));
    }
    microtask::performCheckpoint(*runtime);
  };

  for (int i = 1; i < argc; i++) {
    auto text = llvh::MemoryBuffer::getFile(argv[i]);
    if (!text) {
      llvh::errs() << "There is no file " << argv[i] << "\n";
      return 2;
    }
    auto [bytecode, fault] = hbc::BCProviderFromBuffer::createBCProviderFromBuffer(
        std::make_unique<OwnedMemoryBuffer>(std::move(*text)));
    if (!bytecode) {
      llvh::errs() << argv[i] << ": " << fault << "\n";
      return 2;
    }
    vm::RuntimeModuleFlags flags;
    flags.persistent = true;
    settle(runtime->runBytecode(
        std::move(bytecode), flags, argv[i], vm::Runtime::makeNullHandle<vm::Environment>()).getStatus());
  }

  vm::GCScopeMarkerRAII marker{scope};
  vm::MutableHandle<vm::Callable> task{*runtime};
  while (auto next = context.dequeueTask()) {
    task = std::move(*next);
    settle(vm::Callable::executeCall0(task, *runtime, vm::Runtime::getUndefinedValue(), false).getStatus());
    marker.flush();
  }
  llvh::outs().flush();
  return hasFailed ? 1 : 0;
}
